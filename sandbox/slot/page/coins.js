'use strict';

/** Coins that fly across the whole page. */
class Coins {
  constructor(canvas, sheet, place) {
    Object.assign(this, { canvas, sheet, place, flying: [], last: 0 });
  }

  throwFrom(places, count, force = 1) {
    const size = Math.min(innerWidth, innerHeight);
    for (let i = 0; i < count && places.length; ++i) {
      const [x, y] = places[i % places.length];
      const angle = -Math.PI / 2 + (Math.random() - .5) * 1.5;
      const speed = size * force * (.7 + Math.random() * .8);
      this.flying.push({
          x,
          y,
          across: Math.cos(angle) * speed,
          down: Math.sin(angle) * speed,
          turn: Math.random() * 6,
          size: size * (.05 + Math.random() * .05)
      });
    }
    if (!this.last) this.fly();
  }

  fly() {
    this.canvas.width = innerWidth;
    this.canvas.height = innerHeight;
    const pen = this.canvas.getContext('2d');
    const step = now => {
      const time = Math.min(now - (this.last || now), 50) / 1000;
      this.last = now;
      pen.clearRect(0, 0, this.canvas.width, this.canvas.height); // the page may have become smaller
      this.flying = this.flying.filter(coin => coin.y < innerHeight + coin.size);
      this.flying.forEach(coin => this.draw(pen, coin, time));
      if (this.flying.length) requestAnimationFrame(step);
      else this.last = 0;
    };
    requestAnimationFrame(step);
  }

  draw(pen, coin, time) {
    coin.down += Math.min(innerWidth, innerHeight) * 2.2 * time;
    coin.x += coin.across * time;
    coin.y += coin.down * time;
    coin.turn += time * 9;
    const width = coin.size * Math.max(.15, Math.abs(Math.cos(coin.turn)));
    pen.drawImage(this.sheet, this.place * cell, 0, cell, cell, coin.x - width / 2, coin.y - coin.size / 2, width, coin.size);
  }
}
