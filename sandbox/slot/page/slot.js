'use strict';

const game = JSON.parse(document.getElementById('game').textContent);
const find = id => document.getElementById(id);
const wait = time => new Promise(done => setTimeout(done, time));
/** As the casino around the page writes them. */
const written = amount => amount < 10000 ? amount.toLocaleString(game.language, { useGrouping: false })
  : String(Math.floor(amount)).replace(/\B(?=(\d{3})+$)/g, '\u00a0');
const post = async (path, body, time) => {
  const control = new AbortController();
  const limit = setTimeout(() => control.abort(), time);
  try {
    return await (await fetch(path, { method: 'POST', body: JSON.stringify(body), signal: control.signal })).json();
  } finally {
    clearTimeout(limit);
  }
};
/** Longer words get smaller letters. */
const label = (button, text) => {
  button.textContent = text;
  button.style.fontSize = `${Math.min(1, 5.2 / text.length)}em`;
};
const flags = new URLSearchParams(location.search);

/** One player at one game: the bet, the rounds, and what is shown of them. */
class Slot {
  constructor(sheet) {
    this.sound = new Sound(find('speaker'), flags.get('sound') !== '0', flags.get('music') !== '0');
    this.reels = new Reels(find('machine'), game, sheet);
    this.coins = new Coins(find('coins'), sheet, game.coin);
    this.bet = game.bets.indexOf(game.bet);
    this.free = game.free;
    this.round = 0;
    this.setUpTexts();
    this.setUpButtons();
    this.showBet();
    this.callToTap();
  }

  setUpTexts() {
    find('win').querySelector('small').textContent = game.texts.win;
    label(find('auto').firstChild, game.texts.auto);
    label(find('spin').firstChild, game.texts.spin);
    find('less').ariaLabel = game.texts.less;
    find('more').ariaLabel = game.texts.more;
    find('help').ariaLabel = game.texts.help;
    find('rules').querySelector('p').textContent = game.texts.rules;
  }

  setUpButtons() {
    const on = (id, act) => find(id).addEventListener('click', () => { this.sound.play('click'); act(); });
    on('less', () => this.changeBet(-1));
    on('more', () => this.changeBet(1));
    on('help', () => this.showRules());
    on('rules', () => { find('rules').hidden = true; });
    on('auto', () => this.setAuto(!this.auto));
    on('spin', () => this.tap());
    find('machine').addEventListener('click', () => this.busy && this.reels.hurry());
    find('feast').addEventListener('click', event => {
      this.skip = true;
      // A tap that was meant for the button below the feast stops the automatic rounds.
      if (document.elementsFromPoint(event.clientX, event.clientY).some(item => item.closest('#spin, #auto'))) this.setAuto(false);
    });
    document.addEventListener('visibilitychange', () => this.learnFree());
    addEventListener('keydown', event => {
      if (event.code === 'Space' && !event.repeat) { event.preventDefault(); this.tap(); }
    });
  }

  /** What the next round is played with. A free one costs nothing, and has a bet of its own. */
  stake() {
    return this.free?.left ? this.free.bet : game.bets[this.bet];
  }

  /** Free spins may have come while something lay over the page. */
  async learnFree() {
    if (document.hidden || this.busy) return;
    const answer = await post('/slot/free', { token: game.token }, 6000).catch(() => null);
    if (answer?.status !== 200 || this.busy) return;
    this.free = answer.free;
    this.showBet();
  }

  changeBet(by) {
    if (this.busy) return;
    this.bet = Math.min(game.bets.length - 1, Math.max(0, this.bet + by));
    this.showBet();
  }

  showBet() {
    const free = this.free?.left || 0;
    find('bets').classList.toggle('free', free > 0);
    find('bets').querySelector('small').textContent = !free ? game.texts.bet
      : game.texts.free + (this.free.all > free ? ` (${this.free.all})` : ''); // the others have another bet
    const amount = find('bets').querySelector('b');
    amount.textContent = (free ? `${free} × ` : '') + written(this.stake());
    amount.style.setProperty('--share', Math.min(1, 8 / amount.textContent.length)); // it keeps off the buttons
    find('less').disabled = free || this.busy || this.bet === 0;
    find('more').disabled = free || this.busy || this.bet === game.bets.length - 1;
  }

  /** What every symbol pays at this bet. */
  showRules() {
    this.setAuto(false); // the rules hide the game, and no round may run unseen
    const share = this.stake() / game.lines.length;
    const make = (tag, ...inside) => { const item = document.createElement(tag); item.append(...inside); return item; };
    find('rules').querySelector('div').replaceChildren(...game.pays.map((pays, symbol) => {
      const picture = make('i');
      picture.style.backgroundPositionX = `${symbol / game.coin * 100}%`;
      const amounts = [5, 4, 3].flatMap(count => [make('dt', `${count}×`), make('dd', written(pays[count - 3] * share))]);
      return make('section', picture, make('dl', ...amounts));
    }));
    find('rules').classList.toggle('rich', Math.max(...game.pays.flat()) * share > 9999999); // long numbers, in smaller letters
    find('rules').hidden = false;
  }

  showWin(amount) {
    const text = find('win').querySelector('b');
    text.textContent = amount ? written(Math.floor(amount)) : '';
    text.style.setProperty('--share', Math.min(1, 11 / text.textContent.length)); // billions fit as well
    for (const id of ['win', 'machine']) find(id).classList.toggle('won', amount > 0);
  }

  setAuto(auto) {
    this.auto = auto;
    this.onlyFree = auto && this.free?.left > 0;
    find('auto').ariaPressed = auto;
    this.nameSpin();
    if (auto && !this.busy) this.play();
  }

  tap() {
    const stops = this.auto;
    if (stops) this.setAuto(false); // the button says "stop", so the rounds that would follow are cancelled as well
    if (!this.busy) {
      if (!stops) this.play();
    } else if (!find('feast').hidden) this.skip = true;
    else this.reels.hurry();
  }

  say(text) {
    clearTimeout(this.silence);
    find('message').textContent = text;
    find('message').hidden = !text;
    if (text) this.silence = setTimeout(() => this.say(''), 3500);
  }

  async play() {
    const bet = this.stake();
    this.setBusy(true);
    this.showWin(0);
    this.reels.start();
    this.sound.play('start');
    const stood = this.reels.reels.map(reel => Math.round(reel.at));
    const answer = await this.ask(game.bets[this.bet]);
    await this.reels.stop(answer?.stops ?? stood, answer ? this.suspense(answer) : Infinity, (reel, suspense) => {
      this.sound.play('reelStop', reel);
      if (suspense) this.sound.play('suspense');
    });
    if (answer) await this.celebrate(answer, bet);
    if (answer) {
      // Automatic rounds that began as free ones stop with the last of these, for the player hasn't agreed to pay.
      if (this.onlyFree && !answer.free?.left) this.setAuto(false);
      this.free = answer.free;
    }
    this.setBusy(false);
    if (answer && this.auto) {
      await wait(answer.win ? 900 : 350);
      if (this.auto && !this.busy) this.play();
    }
  }

  setBusy(busy) {
    this.busy = busy;
    for (const id of ['spin', 'machine']) find(id).classList.toggle('turning', busy);
    this.nameSpin();
    this.callToTap();
    this.showBet();
  }

  nameSpin() {
    label(find('spin').firstChild, this.busy || this.auto ? game.texts.stop : game.texts.spin);
  }

  /** The button swells a little when the player does nothing for a while. */
  callToTap() {
    clearTimeout(this.call);
    find('spin').classList.remove('calling');
    if (!this.busy) this.call = setTimeout(() => { find('spin').classList.add('calling'); setTimeout(() => this.callToTap(), 600); }, 6000);
  }

  /** Asks until there is an answer: the server books a round once, however often it hears of it. */
  async ask(bet) {
    const request = { token: game.token, bet, round: ++this.round };
    for (const pause of [500, 1000, 2000, 4000, 0]) {
      try {
        const answer = await post('/slot/spin', request, 6000);
        if (answer.status === 200) {
          this.chips = answer.chips;
          return answer;
        }
        const poor = answer.Error?.Code === 20; // chips may come and go outside of this page: only the server knows
        if (poor) {
          const within = game.bets.findLastIndex(bet => bet <= (this.chips ?? Infinity));
          this.bet = Math.max(0, Math.min(this.bet - 1, within));
        }
        this.setAuto(false);
        this.say(poor ? game.texts.poor : game.texts.over);
        return null;
      } catch {
        if (pause) await wait(pause);
      }
    }
    --this.round; // so that the next tap asks for the same round again
    this.setAuto(false);
    this.say(game.texts.lost);
    return null;
  }

  /** The first reel to wait for: three of the best on a line may become five. */
  suspense(answer) {
    const promising = game.lines.some(line => {
      const first = [0, 1, 2].map(reel => answer.reels[reel][line[reel]]);
      return [0, 1].some(best => first.every(symbol => symbol === best || symbol === 0));
    });
    return promising ? 3 : Infinity;
  }

  async celebrate(answer, bet) {
    if (answer.jackpot) await this.feast('jackpot', answer.jackpot);
    if (!answer.win) return;
    const lineOf = win => game.lines[win.line].slice(0, win.count);
    const cellsOf = win => lineOf(win).map((row, column) => [column, row]);
    const size = answer.win / bet;
    this.reels.show(answer.lines.flatMap(cellsOf), answer.lines.length === 1 ? lineOf(answer.lines[0]) : null);
    if (size >= 12) {
      await this.feast(size >= 40 ? 'huge' : 'great', answer.win);
    } else {
      this.sound.play('smallWin');
      if (size >= 2) this.coins.throwFrom(this.reels.litPlaces(), Math.min(40, 6 + size * 4));
      await this.countUp(answer.win, size < 2 ? 500 : 1100, amount => this.showWin(amount));
    }
    this.showWin(answer.win);
    this.showLines(answer.lines, lineOf, cellsOf);
  }

  /** One winning line after the other, until the next round. */
  async showLines(lines, lineOf, cellsOf) {
    const round = this.round;
    for (let i = 0; lines.length > 1 && i < lines.length * 3; ++i) {
      await wait(1100);
      if (this.busy || this.round !== round) return;
      const win = lines[i % lines.length];
      this.reels.show(cellsOf(win), lineOf(win));
    }
  }

  async feast(kind, amount) {
    const feast = find('feast');
    await wait(500);
    feast.querySelector('img').src = `/slot/files/${kind}-${game.language}.webp`;
    feast.querySelector('img').alt = game.texts[kind];
    feast.hidden = false;
    this.skip = false;
    this.sound.play('greatWin');
    const corners = [[innerWidth * .06, innerHeight], [innerWidth * .94, innerHeight]];
    const fountain = setInterval(() => this.coins.throwFrom(corners, 4, 1.5), 160);
    await this.countUp(amount, kind === 'great' ? 2600 : 4200, value => {
      feast.querySelector('b').textContent = written(Math.floor(value));
    });
    for (let i = 0; i < 16 && !this.skip; ++i) await wait(100);
    clearInterval(fountain);
    feast.hidden = true;
  }

  countUp(amount, time, show) {
    return new Promise(done => {
      const start = performance.now();
      let heard = 0;
      const step = now => {
        const share = this.skip ? 1 : Math.min(1, Math.max(0, now - start) / time); // a frame may have begun before
        show(amount * (1 - (1 - share) ** 3));
        if (now - heard > 70) {
          heard = now;
          this.sound.play('count', share);
        }
        if (share < 1) return requestAnimationFrame(step);
        this.skip = false;
        done();
      };
      requestAnimationFrame(step);
    });
  }
}

const sheet = new Image();
sheet.onload = () => {
  window.slot = new Slot(sheet);
  document.querySelector('main').className = 'ready';
  requestAnimationFrame(() => requestAnimationFrame(() => performance.mark('drawn')));
};
sheet.src = game.sheet;
