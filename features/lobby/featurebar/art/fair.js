// A fairground at night, and by day in the second skin. Its skyline stands above the booths.
const P = require("paint");

const GROUND = 164;
const LIGHT = "#FFE9A0";
const NIGHT = {
    spokes: "#C77AE0",
    rim: "#E9A0F0",
    posts: "#4A2496",
    rail: "#8A4CD0",
    cloth: ["#FFE6E0", "#D9A8D8", "#5A2C9C"],
    foot: () => "#3A1880",
    glow: 0.9
};
const DAY = {
    spokes: "#FFFFFF",
    rim: "#FFFFFF",
    posts: "#8FD9DC",
    rail: "#FFFFFF",
    cloth: ["#FFFFFF", "#FFF3DC", "#E9D9B8"],
    foot: color => P.darker(color, 1.25),
    glow: 0.25
};
let hour = NIGHT;

function light(cx, cy, r) {
    P.glow(cx, cy, r * 5, r * 5, LIGHT, hour.glow);
    P.disc(cx, cy, r, "#FFFFFF");
}

function bigWheel(cx, cy, r) {
    const rim = (i, count) => [cx + Math.cos((i * 2 * Math.PI) / count + 0.1) * r, cy + Math.sin((i * 2 * Math.PI) / count + 0.1) * r];
    for (const i of P.range(16)) P.line([cx, cy, ...rim(i, 16)], hour.spokes, 2);
    for (const share of [1, 0.68]) P.disc(cx, cy, r * share, hour.rim, 3);
    for (const i of P.range(32)) light(...rim(i, 32), 2.2);
    for (const i of P.range(16)) P.box(rim(i, 16)[0] - 9, rim(i, 16)[1] + 4, 18, 14, 5, ["#FFC43A", "#58D8F0", "#FF8CC6"][i % 3]);
    P.glow(cx, cy, 44, 44, LIGHT, 1);
    P.disc(cx, cy, 11, "#FFF3C0");
}

function coaster() {
    const rail = place => GROUND - 40 - 30 * Math.sin(place / 52 + 0.4) - 8 * Math.sin(place / 23);
    const points = [];
    for (let place = -204; place <= 560; place += 6) {
        points.push(place, rail(place));
        if (place % 18 === 0) P.line([place, rail(place), place, GROUND], hour.posts, 2);
    }
    P.line(points, hour.rail, 4);
    for (let place = -198; place < 560; place += 27) light(place, rail(place), 1.5);
}

function tent(x, cx, size, color) {
    const top = GROUND - size * 1.12, eaves = GROUND - size * 0.34;
    for (const i of P.range(8)) {
        const left = cx - size + (i * size) / 4, right = left + size / 4;
        x.beginPath();
        x.moveTo(cx, top);
        x.quadraticCurveTo(cx + (left - cx) * 0.35, GROUND - size * 0.55, left, eaves);
        x.lineTo(left + 1, GROUND);
        x.lineTo(right + 1, GROUND);
        x.lineTo(right, eaves);
        x.quadraticCurveTo(cx + (right - cx) * 0.35, GROUND - size * 0.55, cx, top);
        P.fill(P.down(top, GROUND, i % 2 ? hour.cloth : [P.lighter(color, 1.15), color, hour.foot(color)]));
    }
    P.line([cx, top, cx, top - 13], LIGHT, 1.5);
    P.poly([cx, top - 14, cx + 13, top - 10, cx, top - 6], "#FFDD62");
    for (const i of P.range(9)) light(cx - size + (i * size) / 4, eaves, 1.5);
}

function firework(cx, cy, r, color) {
    P.glow(cx, cy, r * 1.5, r * 1.5, color, 0.35);
    for (const i of P.range(16)) {
        const at = share => [cx + Math.cos((i * Math.PI) / 8) * r * share, cy + Math.sin((i * Math.PI) / 8) * r * share];
        const reach = i % 2 ? 0.75 : 1;
        P.line([...at(0.35), ...at(reach * 0.84)], P.alpha(color, 0.7), 1.5);
        P.disc(...at(reach), 1.6, "#FFFFFF");
    }
}

function fair(x, colors) {
    bigWheel(930, GROUND - 26, 116);
    coaster();
    colors.forEach((color, i) => tent(x, ...[[618, 44], [1062, 50], [1200, 62], [742, 74], [330, 40], [70, 44], [-110, 54], [1370, 52]][i], color));
}

exports["featurebar/fair"] = P.backdrop(x => {
    const width = P.RIGHT - P.LEFT, next = P.dice(4);
    P.rect(P.LEFT, 0, width, 720, P.down(0, GROUND, ["#140A48", "#34188A", "#A03AA8"]));
    for (let i = 0; i < 140; i++) P.disc(P.LEFT + next() * width, next() * GROUND * 0.8, 0.5 + next() * next() * 1.5, P.alpha("#FFF2D9", 0.25 + next() * 0.6));
    P.glow(800, GROUND, 620, 130, "#FF9A6A", 0.8);
    hour = NIGHT;
    fair(x, ["#2FA8C8", "#E8823A", "#8A4CE8", "#D8407E", "#E8823A", "#2FA8C8", "#D8407E", "#2FA8C8"]);
    P.rect(P.LEFT, GROUND, width, 720, P.down(GROUND, 720, ["#33177E", "#24126A", "#170C4C"]));
    P.rect(P.LEFT, GROUND - 22, width, 23, P.down(GROUND - 22, GROUND, [P.alpha("#33177E", 0), "#33177E"]));
    P.glow(300, 480, 600, 300, "#C04BD6", 0.3);
    P.glow(1000, 520, 560, 260, "#5B6BFF", 0.22);
    firework(690, 56, 30, "#7DF0FF");
    firework(1120, 66, 36, "#FF9AD5");
    P.garland(P.LEFT, -4, 760, 4, 17, 4);
    P.garland(560, -4, 340, 22, 8, 5);
    P.garland(900, -4, 310, 18, 7, 5);
    P.garland(1210, -4, 270, 6, 6, 4);
}, { wide: true });

exports["tovrin/featurebar/fair"] = P.backdrop(x => {
    const width = P.RIGHT - P.LEFT;
    P.rect(P.LEFT, 0, width, 720, P.down(40, GROUND, ["#35BFD3", "#8FE3E4", "#FFF4D6"]));
    for (const [cx, cy, size] of [[200, 108, 0.5], [470, 96, 0.7], [1170, 100, 0.6], [1420, 110, 0.5], [-90, 100, 0.6]])
        P.cloud(cx, cy, size, "#FFFFFF", "#99FFFFFF");
    hour = DAY;
    fair(x, ["#16A3AE", "#F2B23C", "#16A3AE", "#F0644C", "#F2B23C", "#F0644C", "#16A3AE", "#F0644C"]);
    P.rect(P.LEFT, GROUND, width, 720, P.down(GROUND, 720, ["#0FA0B2", "#0893A9", "#087F95"]));
    P.rect(P.LEFT, GROUND - 16, width, 17, P.down(GROUND - 16, GROUND, [P.alpha("#0FA0B2", 0), "#0FA0B2"]));
}, { wide: true });
