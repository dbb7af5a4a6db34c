const P = require("paint");

/** A tablet shows the workshop from here on. */
const ABOVE = -240;

function gear(cx, cy, r, teeth, light, dark) {
    for (const [lower, style] of [[5, "#66060C28"], [0, P.down(cy - r, cy + r, [light, dark])]]) {
        const points = [];
        for (const i of P.range(teeth))
            for (const [turn, far] of [[-0.3, 0.8], [-0.17, 1], [0.17, 1], [0.3, 0.8]]) {
                const angle = ((i + turn) / teeth) * 2 * Math.PI;
                points.push(cx + Math.cos(angle) * r * far, cy + lower + Math.sin(angle) * r * far);
            }
        P.poly(points, style);
    }
    P.disc(cx, cy, r * 0.56, "#55060C28");
    for (const i of P.range(3)) P.at(cx, cy, 1, i * 60 + r, () => P.rect(-r * 0.58, -r * 0.07, r * 1.16, r * 0.14, P.mix(light, dark, 0.5)));
    P.stud(cx, cy, r * 0.2, [P.lighter(light, 1.4), light, dark]);
}

/** Two more rows of plates. */
function wallAbove() {
    P.rect(-200, ABOVE, 1680, 242, "#142448");
    P.sow(9);
    for (const row of [-2, -1])
        for (let column = -2; column < 10; column++) {
            const left = column * 160, top = row * 130, color = P.mix("#21457C", "#2C5490", P.rnd());
            P.box(left + 1.5, top + 1.5, 157, 127, 5, P.down(top, top + 130, [P.lighter(color, 1.15), [0.05, color], P.darker(color, 1.12)]));
            for (const [dx, dy] of [[12, 12], [148, 12], [12, 118], [148, 118]]) P.stud(left + dx, top + dy, 3, ["#BCD8FF", "#5C88C4", "#1C3468"]);
        }
}

/** Its rail carries hooks and lamps. */
function crane() {
    P.rect(-200, -96, 1680, 10, "#55060C28");
    P.rect(-200, -126, 1680, 30, P.down(-126, -96, ["#FFD27A", "#E8A03C", "#9A5A1C"]));
    for (let left = -200; left < 1480; left += 48) P.poly([left, -100, left + 20, -122, left + 40, -122, left + 20, -100], "#2A2448");
    for (const [cx, length] of [[420, 54], [860, 36]]) {
        P.box(cx - 34, -134, 68, 46, 9, P.down(-134, -88, ["#7C9CD0", "#24386C"]));
        for (const dx of [-18, 18]) P.stud(cx + dx, -111, 8, ["#FFF6D8", "#E2AC55", "#7C4519"]);
        for (let y = -84; y < -84 + length; y += 9) P.oval(cx, y, y % 2 ? 4 : 2.4, 6, "#BCD8FF");
        P.arc(cx, -84 + length + 14, 13, -1.6, 2.6, "#E2AC55", 7);
    }
    for (const cx of [200, 640, 1080]) {
        P.additive(() => P.shaft(cx, -50, 34, cx, 240, 170, "#FFD98A", 0.4));
        P.line([cx, -96, cx, -76], "#8CA8D8", 6);
        P.outline([[cx - 40, -50], [cx - 34, -80, cx, -80], [cx + 34, -80, cx + 40, -50]],
            P.across(cx - 40, cx + 40, ["#B85E1C", [0.35, "#FFB85C"], "#A04C14"]));
        P.oval(cx, -50, 38, 7, "#FFF6D8");
    }
}

function wall() {
    P.rect(0, 0, 1280, 720, "#142448");
    wallAbove();
    for (const row of P.range(4))
        for (const column of P.range(8)) {
            const X = column * 160, Y = row * 130, color = P.mix("#2C5490", "#3868A4", P.rnd());
            P.box(X + 1.5, Y + 1.5, 157, 127, 5, P.down(Y, Y + 130, [P.lighter(color, 1.2), [0.05, color], P.darker(color, 1.12)]));
            for (const [dx, dy] of [[12, 12], [148, 12], [12, 118], [148, 118]]) P.stud(X + dx, Y + dy, 3, ["#BCD8FF", "#5C88C4", "#1C3468"]);
        }
    gear(1040, 150, 58, 10, "#6C9CD8", "#284C88");
    const pipe = [[1290, 108], [1190, 108], [1160, 108, 1160, 138], [1160, 160]];
    P.outline(pipe, "#6A3018", 26);
    P.outline(pipe, "#C8783C", 19);
    P.at(-3, -4, 1, 0, () => P.outline(pipe, "#FFC890", 4));
}

function ground() {
    P.rect(0, 520, 1280, 200, P.down(520, 720, ["#3C5C94", "#16244C"]));
    for (let i = -10; i < 11; i++) P.line([640 + i * 110, 520, 640 + i * 230, 720], "#550C1434", 2);
    for (const y of [552, 604, 680]) P.line([0, y, 1280, y], "#550C1434", 2);
    P.inside(() => {
        P.rect(0, 500, 1280, 20, "#1C2448");
        for (let X = -20; X < 1300; X += 48) P.poly([X, 520, X + 20, 500, X + 44, 500, X + 24, 520], "#E8A03C");
    }, () => P.box(0, 500, 1280, 20));
    P.rect(0, 520, 1280, 24, P.down(520, 544, ["#88060C28", "#00060C28"]));
}

function bench() {
    P.softBox(36, 156, 228, 190, 12, 6, 0.6);
    P.box(36, 150, 228, 190, 12, P.down(150, 340, ["#C8905C", "#8A5838"]));
    for (let X = 54; X < 256; X += 19.2) for (let Y = 168; Y < 330; Y += 19.2) P.disc(X, Y, 2.2, "#88402018");
    for (const X of [40, 240]) P.box(X, 452, 20, 116, 3, P.across(X, X + 20, ["#7C9CD0", "#24386C"]));
    P.glow(150, 566, 170, 18, "#04061C", 0.9);
    P.box(36, 456, 228, 102, 6, "#0C3450");
    for (const y of [464, 511]) {
        P.box(44, y, 212, 41, 6, P.down(y, y + 41, ["#38B8C8", "#14708C"]));
        P.box(122, y + 15, 56, 9, 4.5, P.down(y + 15, y + 24, ["#FFFFFF", "#8CA8D8"]));
    }
    P.box(20, 436, 260, 22, 6, P.down(436, 458, ["#F0B878", "#8A5030"]));
}

function gauge() {
    P.disc(1160, 172, 38, P.brass(130, 220));
    P.disc(1160, 172, 31, P.down(140, 204, ["#FFFFFF", "#D0D8F0"]));
    for (const [color, from, to] of [["#3FC48C", 2.5, 4.1], ["#FFC43A", 4.1, 5.5], ["#F0441E", 5.5, 6.9]]) P.arc(1160, 172, 22, from, to, color, 6);
    P.line([1160, 172, 1178, 160], "#22165F", 3.5);
    P.disc(1160, 172, 5, "#22165F");
}

const THINGS = [
    ["1f527", 84, 206, 76], ["1f528", 152, 206, 76], ["1fa9b", 218, 206, 72], ["1f9f2", 92, 292, 60], ["2699-fe0f", 154, 292, 56],
    ["1f529", 216, 292, 56], ["1f9f0", 96, 396, 96], ["1f4a1", 200, 410, 56], ["1f50b", 1092, 272, 60], ["1f50b", 1130, 272, 60],
    ["1f4fb", 1212, 266, 76], ["1f4e6", 1090, 386, 74], ["1fab4", 1200, 384, 76], ["1f6e2-fe0f", 1206, 520, 140],
];

function workshop() {
    P.sow(4);
    wall();
    crane();
    ground();
    bench();
    for (const y of [300, 420]) {
        P.rect(1046, y + 10, 214, 22, P.down(y + 10, y + 32, ["#77060C28", "#00060C28"]));
        P.box(1040, y, 226, 13, 4, P.down(y, y + 13, ["#BCD8FF", "#4C6CAC"]));
    }
    P.at(640, 240, [1, 0.92 / 0.64], 0, () => P.vignette("#060A30", 0.6, 0, 0));
    gauge();
    P.additive(() => P.beam(150, 136, 26, 150, 440, 140, "#C88A30", 0.5));
    P.glow(150, 138, 90, 50, "#FFE08A", 0.8);
    P.disc(150, 136, 12, "#FFFFFF");
    P.line([150, 110, 150, 96, -10, 96], "#8CA8D8", 6);
    P.outline([[112, 136], [118, 106, 150, 106], [182, 106, 188, 136]], P.across(112, 188, ["#B85E1C", [0.35, "#FFB85C"], "#A04C14"]));
    P.additive(() => {
        P.glow(660, 340, 520, 330, "#1C78C8", 0.5);
        P.glow(660, 566, 440, 60, "#FF9A3A", 0.5);
    });
    for (const [code, cx, cy, size] of THINGS) P.kit(code, cx, cy, size, { shadow: 3, hue: ["1f9f0", "1f9f2", "1fa9b"].includes(code) ? 43 : 0 });
    P.glow(530, 584, 270, 30, "#04061C", 1);
    P.glow(890, 578, 110, 20, "#04061C", 0.9);
}
exports["spinbot/workshop"] = P.backdrop(workshop);
exports["spinbot/workshop above"] = P.picture(1680, 2 - ABOVE, workshop, { left: P.LEFT, top: ABOVE, density: 1.5 });

/** Lies over all of the workshop while the lights are off. One lamp stays on above the bot. */
exports["spinbot/night"] = P.picture(1680, 720 - ABOVE, x => {
    P.rect(0, ABOVE, 1680, 720 - ABOVE, P.alpha("#050A2C", 0.78));
    x.globalCompositeOperation = "destination-out";
    P.glow(1090, 330, 330, 330, "#000000", 0.72);
    x.globalCompositeOperation = "source-over";
    P.additive(() => P.glow(1090, 330, 300, 300, "#2C50B8", 0.3));
}, { top: ABOVE, density: 0.5 });
