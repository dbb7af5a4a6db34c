// An emerald machine with one window, dim while it is off.
const P = require("paint");

function machine(on) {
    const body = on ? ["#8DF8CF", "#1FC486", "#0B7A54", "#064A34"] : ["#4E8F7C", "#2A6A58", "#164A3E", "#0C2E28"];
    const gold = on ? P.gold : (top, bottom) => P.down(top, bottom, ["#C9B58A", "#8A7444", "#4E3E20"]);
    return P.picture(236, 270, () => {
        if (on) P.glow(118, 140, 118, 134, "#3FE3A4", 0.7);
        P.shade(118, 254, 104, 14, 0.9);
        P.box(22, 232, 192, 24, 10, gold(232, 256));
        P.outline([[34, 240], [30, 62], [34, 22, 118, 18], [202, 22, 206, 62], [202, 240]], P.across(24, 212, [body[2], body[1], body[0], body[1], body[3]]));
        P.outline([[34, 240], [30, 62], [34, 22, 118, 18], [202, 22, 206, 62], [202, 240]], gold(18, 240), 5);
        for (const i of P.range(7)) P.bulb(52 + i * 22, 58 - Math.sin(((i + 0.5) / 7) * Math.PI) * 20, 4.6, on && i % 2 === 0);
        P.box(39, 76, 158, 138, 16, gold(76, 214));
        P.box(47, 84, 142, 122, 10, P.down(84, 206, on ? ["#E9FFF5", "#FFFFFF", "#C9F5E2"] : ["#3A5A52", "#2A443E", "#1E332E"]));
        P.box(47, 84, 142, 26, 10, P.down(84, 110, [P.alpha("#06301F", 0.45), P.alpha("#06301F", 0)]));
        P.box(212, 96, 9, 74, 4, gold(96, 170));
        P.disc(216, 92, 13, P.rad(212, 87, 18, on ? ["#FFC2D0", "#F0304E", "#82062A"] : ["#9A6A74", "#6A3040", "#3A1420"]));
        if (on) P.sparkles([[42, 40, 10], [196, 226, 8]]);
    });
}

exports["extrabets/machine"] = machine(false);
exports["extrabets/machine on"] = machine(true);
