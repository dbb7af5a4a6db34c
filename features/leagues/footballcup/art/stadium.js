// A floodlit pitch at night, the goal in its middle and full stands around it.
const P = require("paint");

const GRASS = 352;
/** The stands bend up towards both sides. */
const bend = cx => -(((cx - 640) / 640) ** 2) * 54;

function band(top, bottom, much, style) {
    const points = [];
    for (let cx = P.LEFT; cx <= P.RIGHT; cx += 20) points.push(cx, top + bend(cx) * much);
    for (let cx = P.RIGHT; cx >= P.LEFT; cx -= 20) points.push(cx, bottom + bend(cx) * much * 0.6);
    P.poly(points, style);
}

function stands() {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, GRASS, ["#0C0A40", "#0C2C62", "#0E5670"]));
    P.starField(90, P.LEFT, 10, 1680, 160);
    P.glow(640, 200, 700, 160, "#3FE3C4", 0.35);
    band(190, 400, 1, P.down(130, GRASS, ["#141250", "#1C2C70"]));
    const shirts = ["#FFDD62", "#FF6A7A", "#FFFFFF", "#58C8F0", "#5AD070", "#B08CFF"];
    for (const row of P.range(11)) {
        const r = 2.6 + row * 0.26, much = 1 - row * 0.085, y = 204 + row * 11.6;
        for (let cx = P.LEFT + (row % 2) * r; cx < P.RIGHT; cx += r * 2.9) {
            if (Math.abs((((cx - 640) / (1 + row * 0.03) + 1680) % 160) - 80) > 74) continue;
            const top = y + bend(cx) * much + P.rnd(0, 2);
            P.box(cx - r * 1.15, top + r * 0.7, r * 2.3, r * 2.2, r * 0.8, P.mix("#1C2468", P.pick(shirts), P.rnd(0.25, 0.65)));
            P.disc(cx, top, r * 0.85, P.mix("#1C2468", "#FFC8A0", P.rnd(0.25, 0.65)));
        }
    }
    band(182, 196, 1, "#0A0A38");
    const edge = [];
    for (let cx = P.LEFT; cx <= P.RIGHT; cx += 20) edge.push([cx, 182 + bend(cx)]);
    P.line(edge, "#7DF5E0", 2);
    for (const _ of P.range(24)) {
        const cx = P.rnd(P.LEFT, P.RIGHT);
        P.sparkle(cx, 214 + P.rnd(0, 96) + bend(cx) * 0.5, P.rnd(3, 8));
    }
}

function pitch() {
    for (const i of P.range(21)) {
        const left = P.LEFT + i * 80;
        P.rect(left, GRASS - 24, 80, 24, P.down(GRASS - 24, GRASS, i % 2 ? ["#6A50DC", "#3A22A0"] : ["#1FB8B0", "#0A6C80"]));
        P.sparkle(left + 40, GRASS - 12, 6);
    }
    P.rect(P.LEFT, GRASS, 1680, 368, P.down(GRASS, 720, ["#1C9A58", "#22A850", "#0C6238"]));
    const lines = [GRASS, 366, 384, 407, 437, 476, 526, 590, 672, 780];
    for (let i = 0; i < 9; i += 2) P.rect(P.LEFT, lines[i], 1680, lines[i + 1] - lines[i], "#3300322C");
    const chalk = "#B3F0FFF0";
    P.line([[P.LEFT, 368], [P.RIGHT, 368]], chalk, 2);
    P.line([[420, 368], [372, 402], [908, 402], [860, 368]], chalk, 2.5);
    P.oval(640, 508, 250, 52, chalk, 4);
    P.line([[P.LEFT, 508], [P.RIGHT, 508]], chalk, 4);
    net(640, 272, 1);
}

function net(cx, top, scale) {
    P.at(cx, top, scale, 0, () => {
        P.rect(-130, 0, 260, 96, "#80061438");
        for (let x = -130; x <= 130; x += 13) P.line([[x, 0], [x * 0.92, 90]], "#4DFFFFFF", 1);
        for (let y = 8; y < 92; y += 11) P.line([[-128, y], [128, y]], "#4DFFFFFF", 1);
        P.line([[-130, 96], [-130, 0], [130, 0], [130, 96]], "#F4F8FF", 6);
    });
}

function floodlights() {
    for (const side of [-1, 1]) {
        const cx = 640 + side * 556, cy = 124;
        P.rect(cx - 4, cy, 8, 206, P.across(cx - 4, cx + 4, ["#8A98D0", "#2A3478"]));
        P.beam(cx, cy, 34, 640 - side * 60, 600, 210, "#E0FFF4", 0.4);
        P.at(cx, cy, 1, -side * 8, () => {
            P.box(-50, -29, 100, 58, 9, "#2A3478");
            P.glow(0, 0, 170, 130, "#D8FFF8", 0.85);
            for (const i of P.range(8)) P.disc(-34.5 + (i % 4) * 23, i < 4 ? -12 : 12, 9.5, "#FFFFFF");
            P.glow(0, 0, 220, 9, "#FFFFFF", 0.7);
        });
    }
}

exports["worldcup/pitch"] = P.backdrop(() => {
    P.sow(5);
    stands();
    pitch();
    P.glow(640, 470, 520, 150, "#E8FFA0", 0.45);
    P.rect(P.LEFT, 560, 1680, 160, P.down(560, 720, ["#00061438", "#B3061438"]));
    floodlights();
    for (const [cx, cy, wide] of [[640, 514, 110], [290, 530, 150], [990, 530, 150]]) P.glow(cx, cy, wide, 20, "#021A28", 0.9);
    P.glow(640, 410, 190, 190, "#FFF8D0", 0.55);
    P.confetti(50, 60, 40, 1160, 400);
    P.headShade("#0C0A40", 0.4);
}, { wide: true });

function firework(cx, cy, r, color) {
    P.glow(cx, cy, r * 1.5, r * 1.5, color, 0.4);
    for (const i of P.range(22)) {
        const turn = (i * Math.PI) / 11 + P.rnd(-0.08, 0.08), far = r * P.rnd(0.55, 1);
        const path = P.range(5)
                         .map(k => 0.25 + k * 0.18)
                         .map(part => [cx + Math.cos(turn) * far * part, cy + Math.sin(turn) * far * part + part * part * r * 0.16]);
        P.line(P.smooth(path), P.alpha(color, 0.5), 2);
        P.lamp(...path[4], P.rnd(1.4, 2.6), color);
    }
}

/** What is seen above it on a tablet: the night over the stands. */
exports["worldcup/pitch above"] = P.picture(1680, 242, () => {
    P.sow(6);
    P.rect(P.LEFT, -240, 1680, 243, P.down(-240, 0, ["#060428", "#0C0A40"]));
    P.starField(110, P.LEFT, -232, 1680, 224);
    floodlights();
    P.rect(P.LEFT, -240, 1680, 243, P.alpha("#0C0A40", 0.4));
    firework(250, -66, 58, "#FFC24A");
    firework(640, -84, 46, "#5BE6D0");
    firework(1040, -70, 62, "#FF7AB8");
}, { left: P.LEFT, top: -240, density: 1.5 });

exports["worldcup/ball"] = P.picture(240, 240, () => P.kit("26bd", 120, 116, 216, { shadow: 8, turn: 12 }));
exports["worldcup/icon"] = P.picture(196, 196, () => {
    P.glow(98, 104, 96, 90, "#5AE08A", 0.7);
    P.kit("1f3c6", 84, 94, 144, { shadow: 6 });
    P.kit("26bd", 140, 138, 92, { shadow: 5 });
});

exports["worldcup/badge"] = P.picture(204, 204, () => {
    const seal = (dy, style) => P.at(102, 102 + dy, 1, 0, () => P.poly(P.range(36).flatMap(i => {
        const r = i % 2 ? 87 : 97, turn = (i * Math.PI) / 18;
        return [Math.cos(turn) * r, Math.sin(turn) * r];
    }), style));
    seal(5, "#7A3A00");
    seal(0, P.down(-92, 92, ["#FFF6C9", "#FFC43A", "#F09A16"]));
    P.disc(102, 102, 78, "#66964600", 2);
});
exports["worldcup/chips left"] = P.picture(130, 176, () => P.stacks([[50, 128, 7, 0], [76, 158, 3, 2]], 32));
exports["worldcup/chips right"] = P.picture(130, 176, () => P.stacks([[76, 128, 7, 1], [50, 158, 3, 0]], 32));

/** The ground of a result: the goal, lit or dark. */
for (const [name, top, low] of [["goal", "#0E5670", "#22A850"], ["night", "#141250", "#14503C"]])
    exports[`worldcup/${name}`] = P.picture(836, 316, () => {
        P.sow(2);
        P.rect(0, 0, 836, 316, P.down(0, 220, ["#0C0A40", top]));
        P.starField(50, 0, 0, 836, 120);
        P.rect(0, 212, 836, 104, P.down(212, 316, [low, P.darker(low, 2)]));
        P.line([[0, 216], [836, 216]], "#B3F0FFF0", 3);
        net(418, 34, 1.9);
        if (name === "goal") {
            for (const side of [-1, 1]) P.beam(418 + side * 430, -10, 30, 418, 260, 190, "#E0FFF4", 0.5);
            P.glow(418, 120, 320, 170, "#FFF2A0", 0.5);
            P.confetti(60, 20, 10, 796, 210);
        }
        P.rect(0, 236, 836, 80, P.down(236, 316, ["#000C0A40", "#CC0C0A40"]));
        P.corners(16);
    });

for (const [name, draw] of Object.entries({
         buy: () => {
             P.stacks([[110, 176, 8, 1], [168, 184, 5, 0]], 34);
             P.kit("23f0", 232, 76, 96, { shadow: 5 });
         },
         watch: () => {
             P.kit("1f3df-fe0f", 154, 120, 170, { shadow: 6 });
             P.kit("1f91e", 246, 150, 84, { shadow: 5 });
         },
         win: () => {
             P.kit("1f945", 130, 104, 170, { shadow: 5 });
             P.kit("26bd", 146, 112, 78, { shadow: 5 });
             P.chips([[236, 70, 26, 0.8, -14, 1], [258, 118, 22, 0.6, 18, 0], [228, 162, 26, 0.8, 8, 2]]);
         },
     }))
    exports[`worldcup/help ${name}`] = P.picture(308, 226, () => {
        P.glow(154, 120, 150, 110, "#E8FFA0", 0.6);
        draw();
    });
