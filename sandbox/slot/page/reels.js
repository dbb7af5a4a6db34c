'use strict';

const cell = 192; // pixels of a symbol on the sheet; the second row shows them rushing by
const fullSpeed = 24; // symbols a second
const rows = 3;

/** What the two editions are painted in. The columns of the first one follow the game. */
const looks = {
    dravo: {
        gap: '#0b0630',
        won: ['#e98bff', '#7a2bd0', '#ffc43a'],
        line: ['#ffb72650', '#7a3a06', '#ffc43a', '#fffbe0'],
        waiting: ['#8a3ae0', '#f0a0ff'],
        bulbs: true
    },
    tovrin: {
        gap: '#0a4552',
        won: ['#ffefa8', '#ffc22e', '#ffffff'],
        line: ['#ff6f5940', '#861a12', '#ff6f59', '#fff6e3'],
        waiting: ['#ffcf45', '#fff6c9'],
        columns: ['#e7cf9f', '#fdf1d8']
    },
};

/** Five turning reels on a canvas, which is drawn only while something on it moves. */
class Reels {
  constructor(machine, game, sheet) {
    this.canvas = machine.querySelector('canvas');
    this.machine = machine;
    this.game = game;
    this.look = looks[game.edition];
    this.columns = this.look.columns ?? game.colors;
    this.sheet = sheet;
    this.reels = game.strips.map((strip, i) => ({ strip, at: (i * 7) % strip.length, speed: 0, state: 'still' }));
    this.shown = []; // lit cells, as column and row
    this.line = null;
    this.litSince = 0;
    new ResizeObserver(() => this.fit()).observe(machine);
    this.fit();
  }

  fit() {
    const density = Math.min(devicePixelRatio, 2);
    const edge = parseFloat(getComputedStyle(this.machine).paddingLeft);
    this.width = this.machine.clientWidth - 2 * edge;
    this.height = this.machine.clientHeight - 2 * edge;
    this.canvas.width = this.width * density;
    this.canvas.height = this.height * density;
    const pen = this.canvas.getContext('2d');
    pen.scale(density, density);
    pen.imageSmoothingQuality = 'medium'; // on a phone the sheet's symbols shrink to less than half
    this.gap = this.width * .006;
    this.column = (this.width - this.gap * (this.reels.length + 1)) / this.reels.length;
    this.row = this.height / rows;
    if (this.look.bulbs) this.drawBulbs(edge);
    this.draw();
  }

  /** Lamps all around the frame: drawn twice, each time with every second one lit. */
  drawBulbs(edge) {
    this.machine.querySelectorAll('.lamps').forEach(old => old.remove());
    for (const lit of [1, 0]) {
      const bulbs = document.createElement('canvas');
      bulbs.className = 'lamps';
      bulbs.width = this.machine.clientWidth;
      bulbs.height = this.machine.clientHeight;
      const pen = bulbs.getContext('2d');
      const step = this.width / 22;
      pen.strokeStyle = '#8a4503';
      for (let i = 0; i <= 22; ++i) {
        for (const y of [edge / 2, bulbs.height - edge / 2]) {
          pen.shadowColor = '#fff3b0';
          pen.shadowBlur = i % 2 === lit ? 9 : 0;
          pen.fillStyle = i % 2 === lit ? '#fffdf0' : '#ffdd62';
          pen.beginPath();
          pen.arc(edge + i * step, y, edge * .24, 0, 7);
          pen.fill();
          pen.shadowBlur = 0;
          pen.stroke();
        }
      }
      this.machine.append(bulbs);
    }
  }

  start() {
    this.show([]);
    this.hurried = false;
    const fresh = { state: 'turning', speed: -3, since: performance.now(), stopAt: undefined, suspense: false, told: false };
    for (const reel of this.reels) Object.assign(reel, fresh); // the last one may still be on its way to stand
    this.run();
  }

  /** Lets the reels stop one after the other. Ends when the last one stands. */
  stop(stops, suspenseFrom, heard) {
    return new Promise(done => {
      let at = this.hurried ? 0 : Math.max(performance.now(), this.reels[0].since + 550);
      this.reels.forEach((reel, i) => {
        const suspense = !this.hurried && i >= suspenseFrom;
        const pause = this.hurried || !i ? 0 : suspense ? 800 : 190;
        Object.assign(reel, { stop: stops[i], stopAt: at += pause, suspense });
        reel.stopped = () => {
          heard(i, this.reels[i + 1]?.suspense);
          if (i === this.reels.length - 1) done();
        };
      });
    });
  }

  /** The player doesn't want to wait: the reels stop at once, or as soon as it is known where. */
  hurry() {
    this.hurried = true;
    for (const reel of this.reels) if (reel.stopAt !== undefined) reel.stopAt = 0;
  }

  run() {
    if (this.frame) return;
    let last = performance.now();
    const step = now => {
      const time = Math.min(now - last, 50) / 1000;
      last = now;
      const turning = this.reels.map(reel => this.turn(reel, now, time)).some(Boolean);
      const lighting = this.draw(now);
      this.frame = turning || lighting ? requestAnimationFrame(step) : 0;
    };
    this.frame = requestAnimationFrame(step);
  }

  turn(reel, now, time) {
    if (reel.state === 'turning') {
      reel.speed = Math.min(fullSpeed, reel.speed + time * 130);
      reel.at -= reel.speed * time;
      if (reel.stopAt !== undefined && now >= reel.stopAt) {
        // at full speed nobody sees the strip jump to the last few symbols
        const way = 3 + reel.at - Math.floor(reel.at);
        Object.assign(reel, { state: 'stopping', from: reel.stop + way, way, since: now });
      }
    } else if (reel.state === 'stopping') {
      const share = Math.min(1, (now - reel.since) / 480);
      const back = share - 1;
      reel.at = reel.from - reel.way * (1 + 2.1 * back ** 3 + 1.1 * back ** 2);
      reel.speed = share < .3 ? fullSpeed : 0;
      if (!reel.told && share > .62) {
        reel.told = true;
        reel.stopped();
      }
      if (share === 1) Object.assign(reel, { state: 'still', at: reel.stop });
    }
    return reel.state !== 'still';
  }

  draw(now = performance.now()) {
    const pen = this.canvas.getContext('2d');
    pen.clearRect(0, 0, this.width, this.height);
    pen.save();
    pen.beginPath();
    pen.roundRect(0, 0, this.width, this.height, this.row * .1);
    pen.clip();
    pen.fillStyle = this.look.gap;
    pen.fillRect(0, 0, this.width, this.height);
    this.reels.forEach((reel, column) => this.drawColumn(pen, reel, column));
    const lit = now - this.litSince;
    this.shown.forEach(place => this.drawWonCell(pen, place));
    if (this.line) this.drawLine(pen, Math.min(1, lit / 250));
    const dance = Math.min(1, lit / 900);
    this.reels.forEach((reel, column) => this.drawSymbols(pen, reel, column, dance));
    pen.restore();
    return this.shown.length > 0 && dance < 1;
  }

  drawColumn(pen, reel, column) {
    const shade = pen.createLinearGradient(0, 0, 0, this.height);
    const [dark, bright] = reel.suspense && reel.state === 'turning' ? this.look.waiting : this.columns;
    [[0, dark], [.5, bright], [1, dark]].forEach(stop => shade.addColorStop(...stop));
    pen.fillStyle = shade;
    pen.beginPath();
    pen.roundRect(this.leftOf(column), this.gap, this.column, this.height - 2 * this.gap, this.row * .07);
    pen.fill();
  }

  /** Symbols that won swing, and come to rest a little larger. */
  drawSymbols(pen, reel, column, dance) {
    const first = Math.floor(reel.at);
    const size = Math.min(this.column * .84, this.row * .9);
    const rushing = reel.speed > 12 ? cell : 0;
    const x = this.leftOf(column) + this.column / 2;
    for (let k = 0; k <= rows; ++k) {
      const symbol = reel.strip[(first + k + 100 * reel.strip.length) % reel.strip.length];
      const y = (k + .5 - (reel.at - first)) * this.row;
      const won = this.shown.some(([c, r]) => c === column && r === k);
      const grown = won ? size * (1.06 + .14 * Math.sin(dance * Math.PI)) : size;
      pen.save();
      pen.globalAlpha = this.shown.length && !won ? .38 : 1;
      pen.translate(x, y);
      if (won) pen.rotate(.16 * Math.sin(dance * Math.PI * 5) * (1 - dance));
      pen.drawImage(this.sheet, symbol * cell, rushing, cell, cell, -grown / 2, -grown / 2, grown, grown);
      pen.restore();
    }
  }

  drawWonCell(pen, [column, row]) {
    const [left, top, width, height] = [this.leftOf(column) + 3, row * this.row + 3, this.column - 6, this.row - 6];
    const [x, y] = this.middleOf([column, row]);
    const light = pen.createRadialGradient(x, y, 0, x, y, width * .6);
    light.addColorStop(0, this.look.won[0]);
    light.addColorStop(1, this.look.won[1]);
    pen.fillStyle = light;
    pen.strokeStyle = this.look.won[2];
    pen.lineWidth = 4;
    pen.beginPath();
    pen.roundRect(left, top, width, height, 10);
    pen.fill();
    pen.stroke();
  }

  /** From the left edge through the middles of the winning cells, below their symbols. */
  drawLine(pen, share) {
    const points = [[0, this.middleOf([0, this.line[0]])[1]], ...this.line.map((row, column) => this.middleOf([column, row]))];
    const length = points.slice(1).reduce((sum, [x, y], i) => sum + Math.hypot(x - points[i][0], y - points[i][1]), 0);
    pen.lineJoin = pen.lineCap = 'round';
    pen.setLineDash([length * share, length]);
    [22, 13, 9, 4].forEach((width, i) => {
      pen.lineWidth = width * this.row / 140;
      pen.strokeStyle = this.look.line[i];
      pen.beginPath();
      points.forEach(point => pen.lineTo(...point));
      pen.stroke();
    });
    pen.setLineDash([]);
  }

  leftOf(column) {
    return this.gap + column * (this.column + this.gap);
  }

  middleOf([column, row]) {
    return [this.leftOf(column) + this.column / 2, (row + .5) * this.row];
  }

  /** Lights cells, and draws a line through them: a row for each column. */
  show(cells, line = null) {
    Object.assign(this, { shown: cells, line, litSince: performance.now() });
    this.run();
  }

  /** Where lit cells are on the page. */
  litPlaces() {
    const { left, top } = this.canvas.getBoundingClientRect();
    return this.shown.map(place => this.middleOf(place)).map(([x, y]) => [x + left, y + top]);
  }
}
