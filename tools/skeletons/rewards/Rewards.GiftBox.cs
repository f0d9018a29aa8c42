namespace Velvet.Tools.Skeletons;

public sealed partial class Rewards
{
    /// <summary>The box's colours by skin: paper from light to deep, and its ribbon.</summary>
    private static readonly (string Skin, string Light, string Base, string Deep, string Ribbon, string RibbonDeep)[] Papers =
    [
        ("bao_1", "ffa7cf", "ff5fa2", "d92f7c", "fff0a8", "ffb52e"),
        ("bao_2", "a5e6ff", "3fb4f7", "1a78d6", "ffc4e0", "f0488f"),
        ("bao_3", "dcb5ff", "a565f0", "6c33c4", "ffe58a", "ff9f1c"),
        ("bao_4", "fff0a0", "ffc62e", "f08c14", "ff9aa8", "e8304f"),
    ];

    private static Rig GiftBox()
    {
        var rig = new Rig("Effects/Skel/GiftBox", 200, 330, 400, 440);
        rig.Bone("root", null, 200, 330);
        rig.Bone("base", "root", 200, 330);
        rig.Bone("lid", "base", 200, 196);
        rig.Bone("bow", "lid", 200, 158);
        rig.Bone("bow-left", "bow", 196, 152);
        rig.Bone("bow-right", "bow", 204, 152);
        rig.Bone("light", "base", 200, 196);

        rig.Slot("shadow", "root");
        rig.Slot("inside", "base");
        rig.Slot("light", "light", null);
        rig.Slot("box", "base");
        rig.Slot("lid", "lid");
        rig.Slot("bow-left", "bow-left");
        rig.Slot("bow-right", "bow-right");
        rig.Slot("knot", "bow");

        foreach (var paper in Papers)
        {
            var parts = Drawing.Parse(Box(paper.Light, paper.Base, paper.Deep, paper.Ribbon, paper.RibbonDeep), $"{paper.Skin}/");
            foreach (var slot in new[] { "inside", "box", "lid", "bow-left", "bow-right", "knot" }) rig.Skin(paper.Skin).Region(slot, parts[slot]);
            if (paper == Papers[0])
                foreach (var slot in new[] { "shadow", "light", "inside", "box", "lid", "bow-left", "bow-right", "knot" }) rig.Skin().Region(slot, parts[slot]);
        }

        rig.Event("open");
        rig.Animation("still", a =>
        {
            a.Breathe("base", 2.4f, 1, 0.025f);
            a.Sway("bow-left", 3, 2.4f);
            a.Sway("bow-right", -3, 2.4f);
        });
        rig.Copy("still", "still1");
        rig.Copy("still", "giftbox-idle");
        rig.Animation("strike", a =>
        {
            a.Rotate("base", (0, 0), (0.08f, 5), (0.2f, -5), (0.32f, 4), (0.44f, -3), (0.56f, 0), (1.4f, 0));
            a.Scale("base", (0, 1, 1), (0.1f, 1.06f, 0.92f), (0.3f, 0.96f, 1.06f), (0.56f, 1, 1), (1.4f, 1, 1));
            a.Move("lid", (0, 0, 0), (0.15f, 0, 14), (0.3f, 0, 0), (0.42f, 0, 8), (0.56f, 0, 0), (1.4f, 0, 0));
            a.Rotate("bow-left", (0, 0), (0.2f, 14), (0.4f, -8), (0.6f, 0), (1.4f, 0));
            a.Rotate("bow-right", (0, 0), (0.2f, -14), (0.4f, 8), (0.6f, 0), (1.4f, 0));
        });
        rig.Animation("open", a =>
        {
            a.Scale("base", (0, 1, 1), (0.22f, 1.16f, 0.76f), (0.36f, 0.9f, 1.14f), (0.52f, 1.04f, 0.96f), (0.7f, 1, 1));
            // It ends leaning on the left side of the box.
            a.Move("lid", (0, 0, 0), (0.22f, 0, -4), (0.5f, -70, 170), (0.68f, -122, 130), (0.95f, -130, -62), (1.06f, -132, -50), (1.18f, -130, -62));
            a.Rotate("lid", (0, 0), (0.22f, 0), (0.5f, 30), (0.95f, 78), (1.06f, 68), (1.18f, 73));
            a.Scale("lid", (0, 1, 1), (0.5f, 1, 1), (0.95f, 0.86f, 0.86f));
            a.Show("light", (0.3f, "light"));
            a.Scale("light", (0.3f, 0.4f, 0.05f), (0.5f, 1.15f, 1.1f), (0.75f, 1, 1), (1.3f, 1, 1));
            a.Tint("light", (0.3f, "FFFFFF00"), (0.45f, "FFFFFFFF"), (1.3f, "FFFFFFB0"));
            a.Raise(0.34f, "open");
        });
        rig.Copy("open", "shou");
        return rig;
    }

    private static string Box(string light, string middle, string deep, string ribbon, string ribbonDeep) => $"""
        <svg xmlns="http://www.w3.org/2000/svg" width="400" height="440" viewBox="0 0 400 440">
          <defs>
            <linearGradient id="paper" gradientUnits="userSpaceOnUse" x1="90" y1="150" x2="130" y2="350"><stop offset="0" stop-color="#{light}"/><stop offset="0.400" stop-color="#{middle}"/><stop offset="1" stop-color="#{deep}"/></linearGradient>
            <linearGradient id="ribbon" gradientUnits="userSpaceOnUse" x1="180" y1="80" x2="190" y2="340"><stop offset="0" stop-color="#{ribbon}"/><stop offset="1" stop-color="#{ribbonDeep}"/></linearGradient>
            <linearGradient id="ray" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff6c0" stop-opacity="0"/><stop offset="1" stop-color="#fff0a0" stop-opacity="0.900"/></linearGradient>
          </defs>
          <g id="shadow"><ellipse cx="200" cy="334" rx="116" ry="17" fill="#4b1d5a" opacity="0.320" filter="url(#blur-7)"/></g>
          <g id="inside"><path d="M98 206L118 188H282L302 206V240H98Z" fill="#5a1240"/><path d="M98 206L118 188H282L302 206V212H98Z" fill="#{deep}"/></g>
          <g id="light"><path d="M112 206L40 20H360L288 206Z" fill="url(#ray)" filter="url(#blur-7)"/><ellipse cx="200" cy="204" rx="94" ry="15" fill="#fffbe0" filter="url(#blur-7)"/></g>
          <g id="box"><g filter="url(#soft-12-{Shade(deep)}-40)"><path d="M96 206H304L296 312C295 326 286 334 272 334H128C114 334 105 326 104 312Z" fill="url(#paper)"/></g>
            <g fill="#fff" opacity="0.280"><circle cx="132" cy="262" r="8"/><circle cx="146" cy="306" r="8"/><circle cx="268" cy="262" r="8"/><circle cx="254" cy="306" r="8"/></g>
            <path d="M96 206H304L302 228H98Z" fill="#{Shade(deep)}" opacity="0.300" filter="url(#blur-3)"/>
            <g filter="url(#soft-5-b0502a-55)"><path d="M178 206H222L220 334H180Z" fill="url(#ribbon)"/></g>
            <g filter="url(#soft-5-b0502a-55)"><path d="M200 299C162 272 163 242 182 241C193 240 198 247 200 253C202 247 207 240 218 241C237 242 238 272 200 299Z" fill="url(#ribbon)"/></g><ellipse cx="184" cy="254" rx="5" ry="8" fill="#fff" opacity="0.800"/></g>
          <g id="lid"><g filter="url(#soft-9-{Shade(deep)}-60)"><path d="M100 160H300C310 160 316 166 316 176V202C316 212 310 218 300 218H100C90 218 84 212 84 202V176C84 166 90 160 100 160Z" fill="url(#paper)"/></g>
            <g filter="url(#soft-4-b0502a-55)"><rect x="176" y="159" width="48" height="60" rx="4" fill="url(#ribbon)"/></g><path d="M104 174H160" stroke="#fff" stroke-width="8" stroke-linecap="round" opacity="0.550" filter="url(#blur-1.5)"/></g>
          <g id="bow-left"><g filter="url(#soft-9-b0502a-60)"><path d="M198 152C176 108 134 88 112 104C92 120 110 162 198 158Z" fill="url(#ribbon)"/></g><path d="M186 148C168 124 144 112 130 118C120 126 140 146 186 148Z" fill="#{Shade(ribbonDeep)}" opacity="0.450" filter="url(#blur-2)"/></g>
          <g id="bow-right"><g filter="url(#soft-9-b0502a-60)"><path d="M202 152C224 108 266 88 288 104C308 120 290 162 202 158Z" fill="url(#ribbon)"/></g><path d="M214 148C232 124 256 112 270 118C280 126 260 146 214 148Z" fill="#{Shade(ribbonDeep)}" opacity="0.450" filter="url(#blur-2)"/></g>
          <g id="knot"><g filter="url(#soft-6-b0502a-70)"><rect x="180" y="132" width="40" height="36" rx="14" fill="url(#ribbon)"/></g></g>
        </svg>
        """;

    /// <summary>The colour of a shade: each channel at 45 percent.</summary>
    private static string Shade(string color) => string.Concat(System.Convert.FromHexString(color).Select(channel => ((int)(channel * 0.45f)).ToString("x2")));
}
