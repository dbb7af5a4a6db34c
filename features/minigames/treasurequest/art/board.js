const P = require("paint");
const { fields, climbs, slips, gifts } = require("../board.json");
const { CHESTS, leaf, plant } = require("./parts.js");

const PLACES = fields.map(field => [field.x, field.y]);
const RIVER = 610;
const TEMPLE = 1092;
/** A tablet shows the jungle from here on. */
const ABOVE = -240;
const [FROM, TO] = [P.LEFT - 10, P.RIGHT + 10];

const wave = (x, row) => 11 * Math.sin(x / 150 + row * 2.1) + 5 * Math.sin(x / 61 + row);
const begins = (jumps, field) => jumps.some(([from]) => from === field);

function board() {
    farJungle();
    P.rays(TEMPLE, 136, 260, 14, "#FFE9A0", 0.35);
    terraces();
    temple();
    trail();
    river();
    for (const [from, to] of climbs) vine(PLACES[from], PLACES[to]);
    for (const [from, to] of slips) slide(PLACES[from], PLACES[to]);
    P.line([50, 668, 50, 590], "#5A2C14", 6);
    P.outline([[53, 590], [76, 584, 104, 602], [76, 608, 53, 622]], P.down(586, 622, ["#FFFFFF", "#C8F0FF"]));
    PLACES.slice(0, -1).forEach(stone);
    inhabitants();
    for (const [x, y, size, turn] of [[-14, 742, 112, 40], [340, 752, 70, 0], [830, 756, 72, 0], [1290, 600, 160, -60], [1000, 750, 100, 0],
             [-24, 330, 84, 80], [-150, 740, 150, 20], [1430, 740, 170, -20]])
        plant(x, y, size, "#14845C", "#04382F", turn);
    for (let i = 0; i < 12; i++) P.lamp(P.rnd(20, 980), P.rnd(100, 190), P.rnd(1.2, 2.2), "#E8FF8A");
}
exports["treasurequest/board"] = P.backdrop(board, { wide: true });
exports["treasurequest/board above"] = P.picture(1680, 2 - ABOVE, board, { left: P.LEFT, top: ABOVE, density: 1.5 });

/** The sky above a phone's edge: the moon over the river, and the band of the milky way down to the temple. */
function night() {
    const width = P.RIGHT - P.LEFT;
    P.rect(P.LEFT - 10, ABOVE, width + 20, 242, P.down(ABOVE, 0, ["#0C0F4A", [0.5, "#121A62"], "#172070"]));
    // the band of the milky way, from the upper left down to the temple
    for (const [cx, cy, rx, ry, color, power] of [
             [180, -190, 460, 70, "#6A6CFF", 0.35], [520, -110, 420, 70, "#8A6CFF", 0.32], [840, -40, 360, 70, "#4FB0E8", 0.3]])
        P.at(cx, cy, 1, 13, () => P.glow(0, 0, rx, ry, color, power));
    P.sow(21);
    for (let i = 0; i < 150; i++) {
        const cx = P.rnd(P.LEFT, P.RIGHT), near = P.rnd() * P.rnd();
        P.disc(cx, P.rnd(ABOVE, 30), 0.7 + near * 1.8, P.alpha("#FFF3DC", P.rnd(0.35, 0.95)));
    }
    for (let i = 0; i < 90; i++) {
        const cx = P.rnd(0, 900);
        P.disc(cx, -215 + cx * 0.21 + P.rnd(-38, 38), P.rnd(0.5, 1.3), P.alpha("#E0E4FF", P.rnd(0.4, 0.9)));
    }
    for (const [cx, cy, r] of [[96, -70, 11], [392, -34, 8], [716, -92, 12], [900, -16, 7], [-90, -140, 9], [1370, -60, 10]]) P.sparkle(cx, cy, r, "#BFD0FF");
    // the moon stands over the river
    P.glow(556, -62, 270, 250, "#D8FFE8", 0.6);
    P.disc(556, -62, 60, P.rad(540, -84, 104, ["#FFFFF0", "#FFF3C0", "#F0CE88"]));
    for (const [dx, dy, r] of [[-20, -12, 12], [16, 14, 15], [20, -24, 7], [-16, 24, 8], [-36, 6, 5]]) {
        P.disc(556 + dx, -62 + dy, r, P.alpha("#D8A860", 0.32));
        P.disc(556 + dx + 1.5, -62 + dy + 2, r * 0.86, P.alpha("#FFF6D0", 0.4));
    }
    // thin clouds before it
    for (const [cx, cy, w, power] of [[500, -36, 170, 0.75], [640, -80, 120, 0.55], [210, 10, 190, 0.4], [880, -120, 170, 0.35], [1240, -30, 220, 0.4]])
        P.glow(cx, cy, w, 13, "#A8D8F0", power);
}

function farJungle() {
    const wide = TO - FROM;
    P.rect(FROM, 0, wide, 300, P.down(0, 250, ["#172070", [0.4, "#14688C"], [0.8, "#4FD0A8"], "#C8F5A0"]));
    night();
    P.starField(90, FROM, 10, wide, 100);
    P.glow(700, 210, 520, 170, "#F4FFB0", 0.7);
    for (const [x, top, w] of [[430, 118, 170], [800, 104, 190], [90, 120, 200], [1260, 110, 200], [-140, 130, 170]])
        P.outline([[x - w, 260], [x - w * 0.35, 230, x - w * 0.3, top, x, top], [x + w * 0.3, top, x + w * 0.35, 230, x + w, 260]],
            P.down(100, 250, ["#1C7C94", "#56C8A8"]));
    for (const [y, light, dark, size] of [[206, "#2FA88C", "#1C8874", 24], [236, "#1C8C68", "#0E6450", 30]])
        for (let x = FROM; x < TO; x += size * 1.15) {
            const r = size * P.rnd(0.8, 1.35);
            const cy = y + P.rnd(-8, 10) + 34 * Math.exp(-Math.pow((x - 640) / 70, 2));
            P.disc(x, cy, r, P.down(cy - r, cy + r * 0.6, [light, dark]));
        }
    [[48, 190, 160], [226, 206, 124], [306, 220, 90], [508, 204, 110], [770, 210, 100], [856, 196, 140], [1252, 226, 150], [-110, 200, 150],
        [1400, 210, 170]]
        .forEach(
            ([x, y, size], i) => P.kit("1f334", x, y, size, { flip: i % 2, tint: "#30086848" }),
        );
}

function terraces() {
    const below = (y, row, style) => {
        const points = [];
        for (let x = FROM; x <= TO; x += 10) points.push(x, y + wave(x, row));
        P.poly(points.concat([TO, 730, FROM, 730]), style);
    };
    const cliff = (y, row, h) => {
        below(y, row, "#3A2A3E");
        for (let x = FROM; x < TO; ) {
            const w = P.rnd(34, 66);
            const top = y + wave(x + w / 2, row);
            const color = P.mix("#8A6450", "#B98A5C", P.rnd());
            P.box(x, top, w - 2, h + 40, 10, P.down(top, top + h + 10, [color, [0.35, color], "#40303E"]));
            P.box(x + 4, top + 12, 4, h, 2, "#22FFF0C8");
            P.line([x + w * 0.3, top + P.rnd(30, 44), x + w - 4, top + P.rnd(30, 48)], "#44281A30", 2);
            x += w;
        }
        for (const [dy, color] of [[9, "#55101828"], [3, "#157A48"], [-3, "#2FA85C"]])
            for (let x = FROM, i = 0; x < TO; x += 19, i++) P.oval(x, y + wave(x, row) + dy, 15, 8 + 4 * Math.sin(i * 2.4), color);
    };
    const lawn = (y, row, h) => {
        below(y, row, P.down(y - 10, y + h, ["#0C6448", [0.3, "#2AA860"], [0.7, "#4CC468"], "#2FA85C"]));
        for (let i = 0; i < 120; i++) {
            const x = P.rnd(FROM, TO);
            const cy = y + wave(x, row) + P.rnd(16, h - 8);
            P.line([x - 4, cy - 5, x - 1, cy, x, cy - 7, x + 2, cy, x + 5, cy - 5], i % 2 ? "#55B8F58A" : "#440A5A3C", 1.6);
        }
        for (let x = FROM; x < TO; x += P.rnd(16, 44)) {
            const r = P.rnd(9, 17);
            const cy = y + wave(x, row) + 2;
            P.oval(x, cy, r * 1.3, r, P.down(cy - r, cy + r, ["#2FA868", "#0A5440"]));
        }
    };
    lawn(250, 2, 104);
    cliff(356, 2, 66);
    lawn(428, 1, 100);
    cliff(530, 1, 60);
    lawn(596, 0, 124);
    P.at(640, 240, [1, 0.92 / 0.64], 0, () => P.vignette("#032630", 0.5, 0, 0));
}

function temple() {
    const T = TEMPLE;
    P.oval(T + 14, 408, 226, 54, P.down(400, 462, ["#A87C56", "#4A3440"]));
    for (let u = -170; u < 220; u += 44) P.line([T + u, 400, T + u, 404 + 52 * Math.sqrt(1 - Math.pow((u - 14) / 226, 2))], "#66302030", 2.5);
    P.oval(T + 14, 378, 230, 56, "#157A48");
    P.oval(T + 14, 372, 230, 54, P.down(320, 426, ["#2AA860", "#4CC468"]));
    P.glow(T, 350, 230, 36, "#04202A", 0.9);
    for (let i = 0; i < 4; i++) {
        const w = 166 - i * 28;
        const y = 310 - i * 40;
        P.poly([T - w + 9, y, T + w - 9, y, T + w, y + 42, T - w, y + 42], P.across(T - w, T + w, ["#C89858", [0.3, "#F8DC94"], "#B07C48"]));
        P.rect(T - w + 6, y + 8, 2 * w - 12, 12, P.down(y + 8, y + 20, ["#77302038", "#00302038"]));
        for (let x = T - w + 18; x < T + w - 30; x += 31) P.line([x, y + 34, x, y + 19, x + 17, y + 19, x + 17, y + 29, x + 8, y + 29], "#CC148C80", 3.4);
        P.box(T - w + 1, y - 4, 2 * w - 2, 13, 4, P.down(y - 4, y + 9, ["#FFF2C0", "#C4A468"]));
        for (const s of [-1, 1])
            for (let j = 0; j < 4; j++)
                P.oval(T + s * (w - 8 - j * 9), y + 1 + (j % 2) * 4, 10, 9 + ((3 - j) * 2 * ((i + s + 4) % 3)) / 2,
                    j % 2 ? "#2FA85C" : "#1C8C54");
    }
    P.poly([T - 40, 186, T + 40, 186, T + 54, 356, T - 54, 356], "#7C6648");
    for (let y = 188; y < 350; y += 13) {
        const w = 34 + (y - 188) * 0.075;
        P.box(T - w, y, 2 * w, 11, 2, P.down(y, y + 11, ["#FFF0BC", "#B89C64"]));
    }
    for (const s of [-1, 1]) {
        P.outline(
            [
                [T + s * 98 - 15, 213], [T + s * 98 + 15, 213], [T + s * 98 + 10, 229, T + s * 98, 229],
                [T + s * 98 - 10, 229, T + s * 98 - 15, 213]
            ],
            "#4A3440");
        P.fire(T + s * 98, 215, 38);
    }
    P.glow(T, 140, 150, 120, "#FFE08A", 0.95);
}

function trail() {
    const points = PLACES.slice(0, 38);
    P.line(P.move(points, 0, 5), "#550A4A38", 46);
    P.line(points, "#C89A58", 42);
    P.line(points, "#E8C47C", 32);
}

/** Three reaches and two falls. */
function river() {
    const reach = (y0, y1, above, under, bend) => {
        const shape = g => [
            [RIVER + above[0] - above[1] - g, y0],
            [RIVER + bend - under[1] - 26 - g, (y0 + y1) / 2, RIVER + under[0] - under[1] - g, y1],
            [RIVER + under[0] + under[1] + g, y1],
            [RIVER + bend + under[1] + 26 + g, (y0 + y1) / 2, RIVER + above[0] + above[1] + g, y0],
        ];
        P.outline(shape(6), "#0C6A5C");
        P.outline(shape(0), P.down(y0, y1, ["#1C8CC8", "#3FD0F0"]));
        P.inside(
            () => {
                P.outline(shape(0), "#66E0FFFF", 7);
                for (let i = 0; i < 16; i++) {
                    const [x, y] = [RIVER + P.rnd(-90, 90), P.rnd(y0, y1)];
                    P.outline([[x, y], [x + 8, y + 4, x + 18, y]], "#77FFFFFF", 2);
                }
            },
            () => P.outline(shape(0)),
        );
    };
    const fall = (x, y0, y1, w) => {
        P.box(x - w, y0 - 4, 2 * w, y1 - y0 + 8, 7, P.down(y0, y1, ["#3FD0F0", [0.16, "#D0FAFF"], [0.4, "#4CC4F0"], "#B8F0FF"]));
        for (let i = 0; i < 12; i++) {
            const u = x - w + 6 + (i * (2 * w - 12)) / 11;
            const y = P.rnd(y0 + 6, y1 - 26);
            P.line([u, y, u, y + P.rnd(14, 30)], i % 3 ? "#AAFFFFFF" : "#661C78C8", 2.6);
        }
        P.glow(x, y1, w * 2, 30, "#FFFFFF", 0.7);
        for (let u = -w - 4; u <= w + 6; u += 11) P.disc(x + u, y1 + P.rnd(-2, 5), P.rnd(7, 12), P.down(y1 - 10, y1 + 14, ["#FFFFFF", "#BCEEFF"]));
    };
    reach(246, 362, [30, 16], [0, 42], 0);
    reach(428, 542, [0, 46], [-8, 42], -14);
    reach(590, 730, [-8, 48], [10, 100], 0);
    fall(RIVER, 360, 428, 42);
    fall(RIVER - 8, 540, 594, 42);
    for (const [x, y, r] of [[596, 252, 20], [684, 252, 22], [618, 242, 17], [660, 241, 18], [640, 238, 15]])
        P.oval(x, y, r * 1.3, r * 0.8, P.down(y - r, y + r, ["#2FA868", "#0A5440"]));
}

/** It climbs. */
function vine(from, to) {
    const point = (t, phase) => [from[0] + (to[0] - from[0]) * t + 7 * Math.sin(t * 14 + phase), from[1] - 14 + (to[1] - from[1] + 30) * t];
    for (const [width, color] of [[13, "#063C2C"], [8, "#7CE04C"], [2.5, "#DCFFA8"]])
        for (const phase of [0, Math.PI])
            P.line(
                P.range(41).map(i => point(i / 40, phase)),
                color,
                width,
            );
    for (let i = 0; i < 6; i++) leaf(...point(0.16 + i * 0.13, i % 2 ? 0 : Math.PI), i % 2 ? 58 : -58, 32, "#C4FA6C", "#3FB848");
}

/** It sends back. */
function slide(from, to) {
    const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
    const count = Math.round(Math.hypot(dx, dy) / 23);
    for (let i = 2; i < count - 1; i++)
        P.at(from[0] + (dx * (i + 0.2)) / count, from[1] + (dy * (i + 0.2)) / count, 1, (Math.atan2(dy, dx) * 180) / Math.PI - 90, () => {
            P.line([-11, -5, 0, 5, 11, -5], "#5A1010", 11);
            P.line([-11, -5, 0, 5, 11, -5], "#FF8A5C", 6);
        });
}

function stone([x, y], i) {
    const look = gifts.includes(i) ? ["#FFF0A0", "#FFB726", "#A85404"]
        : begins(climbs, i)        ? ["#D8FF9C", "#6CD444", "#20702C"]
        : begins(slips, i)         ? ["#FF9C70", "#E04C30", "#7C1C1C"]
                                   : ["#F6F2EC", "#BCB8CC", "#5C5880"];
    P.at(x, y, 1, 0, () => {
        P.glow(0, 14, 50, 28, "#04202A", 0.9);
        const phase = P.rnd(0, 6);
        const slab = (dy, size) =>
            P.range(45).map(j => {
                const t = j * 0.14;
                const r = size * (1 + 0.04 * Math.sin(3 * t + phase) + 0.03 * Math.sin(5 * t + 2 * phase) - 0.045 * Math.cos(4 * t));
                return [Math.cos(t) * 33 * r, dy + Math.sin(t) * 23 * r];
            });
        P.poly(slab(9, 1), look[2]);
        P.poly(slab(4, 1), P.mix(look[2], look[1], 0.3));
        P.poly(slab(-1, 1), P.lighter(look[0], 1.2));
        P.poly(slab(0.5, 0.96), P.down(-20, 22, [look[0], look[1]]));
        if (i % 3 === 1) {
            P.oval(-24, 20, 9, 5, "#2FA85C");
            P.oval(-15, 25, 7, 4, "#4CC468");
        }
    });
    if (gifts.includes(i)) P.kit("1f381", x, y - 13, 48, { shadow: 3 });
    else if (i) P.text(i, x, y, 23, begins(slips, i) ? "#FFFFFF" : begins(climbs, i) ? "#0A4420" : "#3A2C7C");
    else P.line([x - 12, y - 8, x + 8, y, x - 12, y + 8], "#3A2C7C", 6);
}

function inhabitants() {
    P.glow(424, 562, 62, 56, "#FFE9A0", 0.9);
    for (const [code, x, y, size, flip] of [["1f412", 424, 560, 78, 1], ["1faa8", 1004, 456, 60], ["1f99c", 410, 238, 66],
             ["1f5ff", 918, 266, 56, 1], ["1f405", 140, 228, 72, 1], ["1fab7", 672, 698, 34], ["1f438", 560, 698, 32],
             ["1f334", 1240, 410, 120, 1], ["1f33a", 706, 430, 32], ["1f344", 184, 428, 30], ["1f33a", 168, 598, 30],
             ["1f344", 872, 596, 28], ["1f33a", 716, 262, 28]])
        P.kit(code, x, y, size, { flip, shadow: 3 });
}

CHESTS.forEach((look, i) => {
    exports[`treasurequest/boardgamev2default/next_stage_layer/treasure_${i + 1}`] = P.picture(300, 280, () => {
        P.glow(150, 150, 148, 130, "#FFE08A", 0.8);
        P.chest(150, 260, 230, { ...look, shade: [148, 20] });
        P.sparkles([[50, 70, 14], [256, 96, 17], [216, 40, 9]]);
    });
    exports[`treasurequest/open_treasure_${i + 1}`] = P.picture(420, 400, () => {
        P.glow(210, 200, 208, 190, "#FFE08A", 0.9);
        P.chest(210, 384, 320, { ...look, open: true, shade: [208, 16] });
        P.sparkles([[60, 120, 18], [360, 150, 22], [300, 60, 12]]);
    });
});
