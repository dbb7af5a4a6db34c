// The wardrobe: a boutique in teal and gold, with a niche for the stand.

const P = require("paint");

const MIDDLE = 524;

function wall() {
    P.rect(P.LEFT, 0, 1680, 720, P.down(0, 600, ["#052838", "#0A5C68", "#08485A"]));
    for (let row = 0; row < 16; row++) {
        for (let cx = P.LEFT + (row % 2) * 40; cx < P.RIGHT + 40; cx += 80) {
            P.x.beginPath();
            P.x.arc(cx, row * 40, 40, 0, Math.PI);
            P.stroke("#1AFFDD8A", 2);
        }
    }
    P.rect(P.LEFT, 0, 1680, 160, P.down(0, 160, ["#CC031C2C", "#00031C2C"]));
    P.rect(P.LEFT, 600, 1680, 120, P.down(600, 720, ["#0A3848", "#041C2C"]));
    for (let left = -1200; left < 2400; left += 160)
        P.poly([MIDDLE + left * 0.7, 600, MIDDLE + (left + 80) * 0.7, 600, MIDDLE + left + 80, 720, MIDDLE + left, 720], "#148AF0E0");
    P.rect(P.LEFT, 592, 1680, 8, P.gold(592, 600));
}

function niche(x) {
    const arch = r => {
        x.beginPath();
        x.moveTo(MIDDLE - r, 600);
        x.arc(MIDDLE, 262, r, Math.PI, 0);
        x.lineTo(MIDDLE + r, 600);
        x.closePath();
    };
    P.glow(MIDDLE, 300, 340, 340, "#7AF0D8", 0.45);
    arch(180);
    P.fill(P.gold(80, 600));
    arch(172);
    P.fill("#063040");
    arch(166);
    P.inside(() => {
        for (let left = MIDDLE - 168; left < MIDDLE + 168; left += 42)
            P.rect(left, 80, 42.5, 520, P.across(left, left + 42, ["#075868", "#18A0A0", "#075868"]));
        P.rect(MIDDLE - 168, 80, 336, 520, P.down(80, 600, ["#99031C2C", "#00031C2C", "#B3031C2C"]));
        P.beam(MIDDLE, 90, 40, MIDDLE, 450, 300, "#FFF3C0", 0.35);
        P.glow(MIDDLE, 290, 190, 190, "#FFF3C0", 0.6);
    });
    P.plinth(MIDDLE, 446, 164, 20, 150, ["#C8F8EC", "#0C7480", "#05303F"], P.GOLD);
    P.oval(MIDDLE, 444, 56, 9, P.gold(435, 453));
    P.box(MIDDLE - 9, 380, 18, 64, 5, P.across(MIDDLE - 9, MIDDLE + 9, P.GOLD_ROD));
    for (const [cx, cy, r] of [[398, 220, 12], [652, 250, 9], [640, 388, 13], [404, 380, 7]])
        P.sparkle(cx, cy, r);
}

exports["profile/boutique"] = P.backdrop(x => {
    wall();
    niche(x);
    P.kit("1f6cd-fe0f", 110, 630, 130, { shadow: 5 });
    P.kit("1f381", 232, 646, 100, { shadow: 5 });
    P.kit("1fab4", -90, 540, 200, { shadow: 5 });
    P.kit("1fab4", 1370, 540, 200, { shadow: 5, flip: true });
}, { wide: true });
