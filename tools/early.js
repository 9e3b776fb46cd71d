// Stands in the page by itself, in the language of old browsers, since the game's own code may never run there.

// Big pictures would hold up the code. They are asked for as soon as it has come, and travel while it is read.
(() => {
  var observer = new PerformanceObserver(list => {
    if (!list.getEntries().some(entry => entry.name.indexOf('/code/start-') > 0)) return;
    observer.disconnect();
    document.querySelectorAll('link[rel=after-code]').forEach(link => {
      link.rel = 'preload';
    });
  });
  observer.observe({ entryTypes: ['resource'] });
})();

// Says in words why the game doesn't start.
(() => {
  var words = {
    old: '这个浏览器太旧了，开不动船。\n更新一下系统，或换个新点的浏览器。',
    failed: '船没能离港。\n看看网络，再刷新一次。',
  };

  function tell(kind) {
    // It may be a small thing, and the game starts all the same.
    setTimeout(() => {
      var picture = document.getElementById('loading');
      if (!picture || document.getElementById('trouble')) return;
      var line = document.createElement('p');
      line.id = 'trouble';
      line.textContent = words[kind];
      picture.appendChild(line);
    }, 2500);
  }

  function kindOf(error) {
    var text = String(error);
    return /SyntaxError|is not a function|is not a constructor|is not defined/.test(text) ? 'old' : 'failed';
  }

  if (!('noModule' in document.createElement('script'))) tell('old');
  addEventListener(
    'error',
    event => {
      var from = event.target;
      if (from === window || !from) tell(kindOf(event.error || event.message));
      else if (from.tagName === 'SCRIPT') tell('failed');
    },
    true,
  );
  addEventListener('unhandledrejection', event => {
    tell(kindOf(event.reason));
  });
})();
