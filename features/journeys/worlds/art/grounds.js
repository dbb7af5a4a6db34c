// The ground of the chapters, in pieces of 900 units that can stand side by side, and what grows on it.
const P = require("paint");
const { WORLDS, foot } = require("./parts.js");

const WIDE = 900;
/** What reaches over an edge comes in again at the other. */
const wrapped = draw => [-WIDE, 0, WIDE].forEach(dx => P.at(dx, 0, 1, 0, draw));

function land(look) {
    P.rect(0, 0, WIDE, 160, P.down(0, 140, look.sky));
    P.rect(0, 140, WIDE, 580, P.down(150, 720, [P.mix(look.grass[2], look.grass[1], 0.3), look.grass[1], look.grass[1], look.grass[2]]));
    wrapped(() => {
        P.sow(11);
        for (let i = 0; i < 70; i++)
            P.oval(P.rnd(0, WIDE), P.rnd(190, 710), P.rnd(20, 60), P.rnd(7, 19), i % 2 ? P.alpha(look.grass[0], 0.2) : P.alpha(look.grass[2], 0.22));
        for (let i = 0; i < 100; i++) {
            const cx = P.rnd(0, WIDE), cy = P.rnd(210, 710);
            if (i % 3)
                for (const d of [-4, 0, 4])
                    P.line([[cx + d * 0.5, cy], [cx + d * 1.3, cy - 8 + Math.abs(d) * 0.5]], P.alpha(P.darker(look.grass[2], 1.3), 0.4), 2);
            else P.disc(cx, cy, 2.4, i % 2 ? "#FFF6C9" : "#FFFFFF");
        }
    });
    // the cliff in the background
    const ridge = cx => 104 + 9 * Math.sin((cx / WIDE) * Math.PI * 4) + 5 * Math.sin((cx / WIDE) * Math.PI * 10);
    const top = P.range(49).map(i => [(i - 2) * 20, ridge((i - 2) * 20)]);
    const bottom = [...top].reverse().map(([cx, cy]) => [cx, cy + 40]);
    P.poly(P.move(top.concat(bottom), 0, 84), "#33064A40");
    P.plateau(top.concat(bottom), 62, look.cliff, [look.grass[0], look.grass[2]], 4);
    wrapped(() => {
        for (let cx = 0; cx < WIDE; cx += 75) P.bush(cx, 112 + ((cx * 7) % 11), 34, 16, look.bush.map(c => P.mix(c, look.sky[0], 0.08)), cx + 1, 8);
    });
}

function waterfall(look) {
    const [rim, water, light] = look.water;
    const way = P.smooth([[450, 216], [434, 290], [450, 380], [416, 470], [428, 560], [454, 640], [474, 740]]);
    P.oval(450, 222, 82, 30, rim);
    P.line(way, rim, 62);
    P.oval(450, 224, 76, 25, water);
    P.line(way, water, 52);
    P.line(way, light, 30);
    P.along(way, 15).forEach((q, i) => {
        const d = ((i % 3) - 1) * 14;
        P.line(P.smooth([[q[0] + d - 6, q[1]], [q[0] + d, q[1] + 3], [q[0] + d + 6, q[1]]]), "#88FFFFFF", 2);
    });
    P.poly([[442, 98], [466, 99], [484, 138], [416, 138]], P.down(98, 138, [P.darker(water, 1.3), water]));
    P.box(415, 132, 70, 88, 8, P.down(132, 220, ["#E8FFFF", [0.14, light], "#FFFFFF"]));
    for (let i = 0; i < 9; i++)
        P.line(
            [[422 + i * 7, 142 + ((i * 13) % 24)], [422 + i * 7, 180 + ((i * 17) % 30)]], i % 2 ? "#CCFFFFFF" : P.alpha(water, 0.4), 2.6);
    P.glow(450, 212, 80, 44, "#FFFFFF", 0.8);
    P.bush(450, 219, 42, 11, ["#FFFFFF", "#FFFFFF", light], 3, 18);
}

/** The sea at one end: it comes in from the lower corner. */
function shore(look, side) {
    P.at(side > 0 ? 0 : WIDE, 0, [side > 0 ? 1 : -1, 1], 0, () => {
        const coast = P.smooth([[960, 330], [830, 440], [780, 540], [690, 620], [560, 690], [420, 760], [960, 800]], false);
        P.poly(P.move(coast, -26, -20), P.alpha(look.rock[1], 0.9));
        P.poly(P.move(coast, -24, -32), look.grass[0]);
        P.poly(P.move(coast, -16, -6), P.down(330, 720, look.sand));
        P.poly(P.move(coast, 44, 44), "#1C84D0");
        for (const [width, color] of [[60, "#4460F0E8"], [30, "#7790FFF0"], [10, "#EEFFFFFF"]]) P.stroke(color, width);
        P.poly(P.move(coast, 50, 50), P.down(400, 720, ["#30B0E0", "#1A5CB8"]));
    });
}

for (const name of ["palms", "dunes", "fair"]) {
    const look = WORLDS[name];
    const piece = (what, draw) =>
        (exports[`journeyworlds/bundles/${name}/${what}`] = P.picture(WIDE, 720, () => {
            land(look);
            draw?.();
        }, { density: 1.25 }));
    piece("meadow");
    piece("river", () => waterfall(look));
    piece("start", () => shore(look, -1));
    piece("end", () => shore(look, 1));

    look.plants.forEach((code, i) => {
        const size = [104, 84, 40, 46][i];
        exports[`journeyworlds/bundles/${name}/plant ${i}`]
            = P.picture(size + 12, size + 12, () => foot(code, size / 2 + 6, size + 4, size, { flip: i === 1 }));
    });
    exports[`journeyworlds/bundles/${name}/plant 4`] = P.picture(110, 74, () => P.bush(55, 44, 34, 17, look.bush, 7, 12));
    exports[`journeyworlds/bundles/${name}/plant 5`] = P.picture(84, 84, () => {
        P.glow(42, 56, 40, 26, "#FFB040", 0.9);
        P.kit("1fab5", 42, 62, 46, { shadow: 2 });
        P.kit("1f525", 42, 38, 52);
    });
}

exports["journeyworlds/bundles/bridge"] = P.picture(120, 78, () => {
    P.box(8, 18, 104, 52, 6, "#44062A58");
    for (let i = 0; i < 8; i++) {
        const dy = -Math.sin(((i + 0.5) / 8) * Math.PI) * 6;
        P.box(8 + i * 13.2, 14 + dy, 12.4, 52, 3, "#7A4020");
        P.box(8 + i * 13.2, 12 + dy, 12.4, 49, 3, i % 2 ? "#D89858" : "#C88444");
    }
    for (const y of [10, 64]) {
        P.line(P.smooth([[8, y - 4], [60, y - 9], [112, y - 4]]), "#FBE4A4", 3);
        for (const cx of [8, 112]) P.line([[cx, y + 6], [cx, y - 8]], "#7A4020", 7);
    }
});
