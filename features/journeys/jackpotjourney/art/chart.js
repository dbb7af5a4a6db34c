// An old sea chart in sand and teal, and what is drawn on it.
const P = require("paint");

const SAND = ["#FFF4D0", "#F4DCA4", "#DDB878"], INK = "#A8743C";

/** Each chart has its own sea and its own shores. */
const CHARTS = {
    lagoon: { sea: ["#A8E8DC", "#5CC4BC", "#2C9098"], land: ["#F8E4A8", "#8CCC70"], kits: ["1f334", "1f41a", "1f980"], seed: 3 },
    storm: { sea: ["#A8C8DC", "#5C90B4", "#2C5484"], land: ["#E8D0A0", "#7C9C70"], kits: ["26c8-fe0f", "1f40b", "2693"], seed: 8 },
    coral: { sea: ["#FFD8C8", "#F49C94", "#C85C7C"], land: ["#FFF0C0", "#F4B4A0"], kits: ["1fab8", "1f420", "1f41a"], seed: 13 },
    north: { sea: ["#E0F4FF", "#A0D0EC", "#5C98CC"], land: ["#FFFFFF", "#D0E8F8"], kits: ["1f9ca", "1f427", "1f433"], seed: 21 },
    volcano: { sea: ["#FFD890", "#E8944C", "#A0442C"], land: ["#8C5C4C", "#5C3838"], kits: ["1f30b", "1f409", "1f525"], seed: 34 },
};

function isle(cx, cy, r, land) {
    const shore = P.smooth(P.range(9).map(i => {
        const a = (i / 9) * Math.PI * 2, d = r * P.rnd(0.72, 1.15);
        return [cx + Math.cos(a) * d * 1.25, cy + Math.sin(a) * d * 0.8];
    }), true);
    P.poly(shore);
    P.stroke("#44FFFFFF", r * 0.5);
    P.poly(shore);
    P.stroke("#66FFFFFF", r * 0.22);
    P.poly(shore, P.down(cy - r, cy + r, land));
    P.stroke(INK, 2);
}

function chart(w, h, look, isles) {
    P.rect(0, 0, w, h, P.rad(w / 2, h / 2, Math.max(w, h) * 0.75, look.sea));
    P.sow(look.seed);
    for (let x = 0; x <= w; x += 80) P.line([[x, 0], [x, h]], "#22FFFFFF", 1);
    for (let y = 0; y <= h; y += 80) P.line([[0, y], [w, y]], "#22FFFFFF", 1);
    for (let i = 0; i < (w * h) / 9000; i++) {
        const cx = P.rnd(10, w - 30), cy = P.rnd(10, h - 10);
        P.curve ? P.line([[cx, cy], [cx + 8, cy - 4], [cx + 16, cy]], "#44FFFFFF", 2) : 0;
    }
    isles.forEach(([cx, cy, r], i) => {
        isle(cx, cy, r, look.land);
        P.kit(look.kits[i % look.kits.length], cx, cy - r * 0.35, r * 1.15, { shadow: 3 });
    });
}
const frame = (w, h) => {
    P.box(3, 3, w - 6, h - 6, 12, INK, 3);
    P.box(9, 9, w - 18, h - 18, 8, P.alpha(INK, 0.5), 1.5);
};

for (const [name, look] of Object.entries(CHARTS)) {
    exports[`jackpotjourney/bundles/${name}/thumbnail`] = P.picture(132, 104, () => {
        chart(132, 104, look, [[66, 62, 34]]);
        frame(132, 104);
    });
    exports[`jackpotjourney/bundles/${name}/map`] = P.picture(780, 500, () => {
        chart(780, 500, look, [[140, 330, 74], [330, 180, 60], [500, 350, 84], [660, 170, 78], [320, 430, 40]]);
        P.dashes([[150, 380], [250, 260], [330, 230], [430, 330], [520, 300], [640, 230]], true, 1.1);
        P.kit("26f5", 236, 330, 70, { shadow: 3 });
        P.kit("1f9ed", 706, 376, 84, { opacity: 0.8 });
    }, { density: 1.5 });
    exports[`jackpotjourney/bundles/${name}/bg`] = P.picture(360, 560, () => {
        chart(360, 560, look, [[60, 60, 30], [300, 150, 32], [46, 300, 28], [316, 420, 30]]);
        frame(360, 560);
    });
}

const parchment = (w, h, r) => () => {
    P.box(0, 0, w, h, r, P.rad(w / 2, h * 0.4, Math.max(w, h) * 0.8, SAND));
    P.box(2, 2, w - 4, h - 4, r, INK, 3);
};
exports["jackpotjourney/sheet"] = P.picture(860, 590, () => {
    P.box(6, 12, 850, 574, 26, "#66062028");
    P.at(0, 0, 1, 0, parchment(856, 576, 26));
});
exports["jackpotjourney/panel"] = P.picture(400, 638, () => {
    P.rect(0, 0, 400, 638, P.rad(200, 280, 480, SAND));
    P.sow(2);
    for (let i = 0; i < 24; i++) P.oval(P.rnd(0, 400), P.rnd(0, 638), P.rnd(14, 60), P.rnd(5, 18), "#14A06A28");
    P.box(4, 4, 392, 630, 20, INK, 3);
    P.corners(22);
});
exports["jackpotjourney/map-selector/box-select_bg"] = P.picture(324, 132, () => {
    parchment(324, 132, 22)();
    P.box(3, 3, 318, 126, 20, "#FFB020", 6);
});
exports["jackpotjourney/map-selector/box-small_bg"] = P.picture(324, 132, parchment(324, 132, 22));
exports["jackpotjourney/port"] = P.picture(74, 74, () => {
    P.disc(37, 40, 35, "#44062028");
    P.disc(37, 37, 35, P.gold(2, 72));
    P.disc(37, 37, 30, "#FFF8E0");
});
exports["jackpotjourney/chart"] = P.picture(240, 240, () => {
    P.at(120, 120, 1, -8, () => {
        P.box(-96, -70, 192, 146, 12, "#55062028");
        P.at(-96, -76, 1, 0, () => { chart(192, 146, CHARTS.lagoon, [[56, 96, 24], [140, 52, 26]]); frame(192, 146); });
        P.dashes([[-50, 30], [-10, -6], [30, -10]], true, 0.8);
    });
    P.kit("1f9ed", 66, 176, 96, { shadow: 4 });
    P.kit("26f5", 172, 172, 84, { shadow: 4 });
});
exports["jackpotjourney/common/star_1"] = P.picture(60, 60, () => {
    P.star(30, 32, 30, 0.5, 5, "#7A3A00");
    P.star(30, 30, 25, 0.5, 5, P.down(4, 54, ["#FFF9DA", "#FFD84A", "#FFA51E"]));
});
const treasure = open => () => P.chest(
    160, open ? 300 : 260, open ? 250 : 280, { wood: ["#C88C50", "#8C5028", "#4C2810"], metal: P.GOLD, rank: 3, open, stone: P.RARITY[2] });
exports["jackpotjourney/chest"] = P.picture(400, 320, treasure(false), { left: -40 });
exports["jackpotjourney/chest open"] = P.picture(400, 360, treasure(true), { left: -40 });
exports["jackpotjourney/common/truhe"]
    = P.picture(90, 80, () => P.chest(45, 76, 80, { shade: [44, 4], wood: ["#C88C50", "#8C5028", "#4C2810"], metal: P.GOLD, rank: 2 }));

exports["jackpotjourney/backdrop"] = P.backdrop(() => {
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.down(0, 720, ["#0A3A58", "#1C7888", "#3CA8A0"]));
    P.rays(640, -60, 1100, 16, "#C8FFF0", 0.16);
    P.sow(6);
    for (let i = 0; i < 90; i++) {
        const cx = P.rnd(P.LEFT, P.RIGHT), cy = P.rnd(120, 710);
        P.line([[cx, cy], [cx + 12, cy - 5], [cx + 24, cy]], "#22FFFFFF", 2.5);
    }
    P.kit("1f5fa-fe0f", 1330, 620, 240, { opacity: 0.25, turn: 12 });
    P.kit("1f9ed", -60, 600, 260, { opacity: 0.25 });
}, { wide: true });
