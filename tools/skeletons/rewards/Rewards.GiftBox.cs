/*
 * Builds the gift box's rig from one SVG template, filled in once for each paper. GiftBox sets up
 * bones and slots, then lets Box write the drawing in a paper's colours and hangs its parts in a
 * skin of that paper's name. The first paper also fills the default skin. The animations move
 * bones only, apart from the light's slot, so they suit each paper alike. Tone and Shade derive
 * the darker colours from the few that Papers lists.
 */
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
        // Origin and size are in the units of the template's viewBox, 400 by 440, and so are the
        // bones' places below.
        var rig = new Rig("Effects/Skel/GiftBox", 200, 330, 400, 440);
        rig.Bone("root", null, 200, 330);
        // Stands on the floor line of the box, so scaling it squashes the box against the ground
        // instead of around its middle.
        rig.Bone("base", "root", 200, 330);
        rig.Bone("lid", "base", 200, 196);
        // Hangs from the lid, so bow and knot fly off with it, while the light hangs from the base
        // and stays in the opening.
        rig.Bone("bow", "lid", 200, 158);
        rig.Bone("bow-left", "bow", 196, 152);
        rig.Bone("bow-right", "bow", 204, 152);
        rig.Bone("light", "base", 200, 196);

        // Slots are drawn in this order, back to front: the box's front must come after the inside
        // and the light to cover their lower parts. The shadow belongs to the root, so it keeps
        // still when the base rocks.
        rig.Slot("shadow", "root");
        rig.Slot("inside", "base");
        // The null leaves this slot empty at rest; "open" puts the picture in.
        rig.Slot("light", "light", null);
        rig.Slot("box", "base");
        rig.Slot("lid", "lid");
        rig.Slot("bow-left", "bow-left");
        rig.Slot("bow-right", "bow-right");
        rig.Slot("knot", "bow");

        foreach (var paper in Papers)
        {
            // The prefix keeps the papers' parts apart, as in "bao_1/lid" and "bao_2/lid". Parts
            // are looked up by the ids of the template's groups, which equal the slot names here,
            // so rename both together.
            var parts = Drawing.Parse(Box(paper.Light, paper.Base, paper.Deep, paper.Ribbon, paper.RibbonDeep), $"{paper.Skin}/");
            foreach (var slot in new[] { "inside", "box", "lid", "bow-left", "bow-right", "knot" }) rig.Skin(paper.Skin).Region(slot, Half(slot));
            // Shadow and light go into the default skin only. Their groups use fixed colours, so
            // taking them from the first paper gives what any other would.
            if (paper == Papers[0])
                foreach (var slot in new[] { "shadow", "light", "inside", "box", "lid", "bow-left", "bow-right", "knot" }) rig.Skin().Region(slot, Half(slot));

            // The template is 800 pixels wide for 400 units, so half scale brings a part back to
            // the size the bones are placed for.
            Part Half(string slot) => parts[slot] with { Scale = 0.5f };
        }

        rig.Event("open");
        rig.Animation("still", a =>
        {
            // The three movements share 2.4 seconds and so come round together; the bow's halves
            // sway by opposite angles.
            a.Breathe("base", 2.4f, 1, 0.025f);
            a.Sway("bow-left", 3, 2.4f);
            a.Sway("bow-right", -3, 2.4f);
        });
        // The same movement under two more names; the copies are made once "still" is complete.
        rig.Copy("still", "still1");
        rig.Copy("still", "giftbox-idle");
        rig.Animation("strike", a =>
        {
            // A shake that dies down by 0.56 seconds. The tracks here run on to 1.4 at rest, which
            // leaves a pause of about 0.8 seconds when it repeats, and they end as they began, so
            // there is no jump.
            a.Rotate("base", (0, 0), (0.08f, 5), (0.2f, -5), (0.32f, 4), (0.44f, -3), (0.56f, 0), (1.4f, 0));
            // Width and height change against each other, which reads as squashing: 1.06 by 0.92
            // keeps about 98 percent of the area.
            a.Scale("base", (0, 1, 1), (0.1f, 1.06f, 0.92f), (0.3f, 0.96f, 1.06f), (0.56f, 1, 1), (1.4f, 1, 1));
            // The lid hops by 14 and then by 8 units, landing as the base comes to rest.
            a.Move("lid", (0, 0, 0), (0.15f, 0, 14), (0.3f, 0, 0), (0.42f, 0, 8), (0.56f, 0, 0), (1.4f, 0, 0));
            a.Rotate("bow-left", (0, 0), (0.2f, 14), (0.4f, -8), (0.6f, 0), (1.4f, 0));
            a.Rotate("bow-right", (0, 0), (0.2f, -14), (0.4f, 8), (0.6f, 0), (1.4f, 0));
        });
        rig.Animation("open", a =>
        {
            // Crouches until 0.22, then springs up; the lid's first key falls at the same moment,
            // so it leaves as the box stretches.
            a.Scale("base", (0, 1, 1), (0.22f, 1.16f, 0.76f), (0.36f, 0.9f, 1.14f), (0.52f, 1.04f, 0.96f), (0.7f, 1, 1));
            // It ends leaning on the left side of the box.
            a.Move("lid", (0, 0, 0), (0.22f, 0, -4), (0.5f, -70, 170), (0.68f, -122, 130), (0.95f, -130, -62), (1.06f, -132, -50), (1.18f, -130, -62));
            // Turns past its end to 78 degrees, back to 68 and settles at 73, at the same times as
            // the lid's small bounce from -62 to -50 and back.
            a.Rotate("lid", (0, 0), (0.22f, 0), (0.5f, 30), (0.95f, 78), (1.06f, 68), (1.18f, 73));
            a.Scale("lid", (0, 1, 1), (0.5f, 1, 1), (0.95f, 0.86f, 0.86f));
            // Shown at 0.3, when the tint below is still fully transparent, so the light fades in
            // instead of popping up. Keep these first times equal.
            a.Show("light", (0.3f, "light"));
            // Grows from the opening, where its bone sits: nearly flat at first, then a little too
            // large, then at full size.
            a.Scale("light", (0.3f, 0.4f, 0.05f), (0.5f, 1.15f, 1.1f), (0.75f, 1, 1), (1.3f, 1, 1));
            // Ends at alpha B0, 176 of 255, so the glow stays at about 69 percent.
            a.Tint("light", (0.3f, "FFFFFF00"), (0.45f, "FFFFFFFF"), (1.3f, "FFFFFFB0"));
            // Raised while the lid is on its way up, between its keys at 0.22 and 0.5; the event
            // must be declared on the rig under the same name.
            a.Raise(0.34f, "open");
        });
        rig.Copy("open", "shou");
        return rig;
    }

    /// <summary>Drawn in twice as many pixels as it is large, since it fills half of a screen.</summary>
    private static string Box(string light, string middle, string deep, string ribbon, string ribbonDeep) => $"""
        <svg xmlns="http://www.w3.org/2000/svg" width="800" height="880" viewBox="0 0 400 440">
          <defs>
            <linearGradient id="side" gradientUnits="userSpaceOnUse" x1="96" y1="0" x2="304" y2="0"><stop offset="0" stop-color="#{middle}"/><stop offset="0.180" stop-color="#{light}"/><stop offset="0.500" stop-color="#{middle}"/><stop offset="1" stop-color="#{deep}"/></linearGradient>
            <linearGradient id="depth" gradientUnits="userSpaceOnUse" x1="0" y1="200" x2="0" y2="334"><stop offset="0" stop-color="#{Shade(deep)}" stop-opacity="0.550"/><stop offset="0.200" stop-color="#{Shade(deep)}" stop-opacity="0"/><stop offset="0.680" stop-color="#{Shade(deep)}" stop-opacity="0"/><stop offset="1" stop-color="#{Shade(deep)}" stop-opacity="0.420"/></linearGradient>
            <linearGradient id="top" gradientUnits="userSpaceOnUse" x1="0" y1="160" x2="0" y2="218"><stop offset="0" stop-color="#{light}"/><stop offset="0.350" stop-color="#{middle}"/><stop offset="1" stop-color="#{deep}"/></linearGradient>
            <linearGradient id="rim" gradientUnits="userSpaceOnUse" x1="0" y1="194" x2="0" y2="210"><stop offset="0" stop-color="#{light}"/><stop offset="1" stop-color="#{middle}"/></linearGradient>
            <linearGradient id="ribbon" gradientUnits="userSpaceOnUse" x1="176" y1="0" x2="224" y2="0"><stop offset="0" stop-color="#{ribbonDeep}"/><stop offset="0.300" stop-color="#{ribbon}"/><stop offset="0.600" stop-color="#{ribbonDeep}"/><stop offset="1" stop-color="#{Tone(ribbonDeep, 0.85f)}"/></linearGradient>
            <linearGradient id="bow" gradientUnits="userSpaceOnUse" x1="0" y1="96" x2="0" y2="168"><stop offset="0" stop-color="#{ribbon}"/><stop offset="0.550" stop-color="#{ribbonDeep}"/><stop offset="1" stop-color="#{Tone(ribbonDeep, 0.8f)}"/></linearGradient>
            <linearGradient id="heart" gradientUnits="userSpaceOnUse" x1="180" y1="240" x2="212" y2="298"><stop offset="0" stop-color="#{ribbon}"/><stop offset="0.500" stop-color="#{ribbonDeep}"/><stop offset="1" stop-color="#{Tone(ribbonDeep, 0.85f)}"/></linearGradient>
            <linearGradient id="glow" gradientUnits="userSpaceOnUse" x1="0" y1="166" x2="0" y2="206"><stop offset="0" stop-color="#ff9a6a"/><stop offset="0.550" stop-color="#ffe08a"/><stop offset="1" stop-color="#fffdf0"/></linearGradient>
            <linearGradient id="ray" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#fff6c0" stop-opacity="0"/><stop offset="1" stop-color="#fff0a0" stop-opacity="0.900"/></linearGradient>
          </defs>
          <g id="shadow"><ellipse cx="200" cy="334" rx="116" ry="17" fill="#4b1d5a" opacity="0.320" filter="url(#blur-7)"/></g>
          <g id="inside"><path d="M96 204L115 168H285L304 204Z" fill="url(#glow)"/><rect x="109" y="163" width="182" height="10" rx="5" fill="#{light}"/><rect x="113" y="164" width="174" height="3" rx="1.500" fill="#fff" opacity="0.600"/></g>
          <g id="light"><path d="M112 202L40 20H360L288 202Z" fill="url(#ray)" filter="url(#blur-7)"/><ellipse cx="200" cy="198" rx="92" ry="13" fill="#fffbe0" filter="url(#blur-5)"/></g>
          <g id="box"><path d="M96 200H304L292 319Q290 334 276 334H124Q110 334 108 319Z" fill="url(#side)"/>
            <g fill="#fff" opacity="0.330"><circle cx="135" cy="246" r="7.500"/><circle cx="151" cy="287" r="7.500"/><circle cx="130" cy="313" r="6"/><circle cx="265" cy="246" r="7.500"/><circle cx="249" cy="287" r="7.500"/><circle cx="270" cy="313" r="6"/></g>
            <path d="M179 200H221L219 334H181Z" fill="url(#ribbon)"/>
            <path d="M96 200H304L292 319Q290 334 276 334H124Q110 334 108 319Z" fill="url(#depth)"/>
            <path d="M200 303C162 274 163 244 182 243C193 242 198 249 200 255C202 249 207 242 218 243C237 244 238 274 200 303Z" fill="#{Shade(deep)}" opacity="0.450" filter="url(#blur-3)"/>
            <path d="M200 299C162 270 163 240 182 239C193 238 198 245 200 251C202 245 207 238 218 239C237 240 238 270 200 299Z" fill="#{Tone(ribbonDeep, 0.72f)}"/>
            <path d="M200 295C162 266 163 236 182 235C193 234 198 241 200 247C202 241 207 234 218 235C237 236 238 266 200 295Z" fill="url(#heart)"/><ellipse cx="184" cy="248" rx="4.500" ry="7.500" transform="rotate(36 184 248)" fill="#fff" opacity="0.900"/>
            <rect x="91" y="194" width="218" height="16" rx="8" fill="url(#rim)"/><rect x="178" y="194" width="44" height="16" fill="url(#ribbon)"/><rect x="97" y="195.500" width="206" height="3.500" rx="1.750" fill="#fffbe0" opacity="0.900"/></g>
          <g id="lid"><rect x="84" y="160" width="232" height="58" rx="15" fill="url(#top)"/><path d="M84 200V203Q84 218 99 218H301Q316 218 316 203V200Q316 212 301 212H99Q84 212 84 200Z" fill="#{Shade(deep)}" opacity="0.300"/>
            <rect x="177" y="160" width="46" height="58" fill="url(#ribbon)"/><rect x="95" y="167" width="74" height="8" rx="4" fill="#fff" opacity="0.550"/></g>
          <g id="bow-left"><path d="M198 152C176 104 130 84 110 102C92 120 110 164 198 160Z" fill="url(#bow)"/><path d="M186 149C168 124 142 110 128 117C118 127 140 148 186 149Z" fill="#{Tone(ribbonDeep, 0.62f)}" opacity="0.650"/><path d="M114 112C122 98 146 102 164 118" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity="0.600"/></g>
          <g id="bow-right"><path d="M202 152C224 104 270 84 290 102C308 120 290 164 202 160Z" fill="url(#bow)"/><path d="M214 149C232 124 258 110 272 117C282 127 260 148 214 149Z" fill="#{Tone(ribbonDeep, 0.62f)}" opacity="0.650"/><path d="M236 118C250 103 270 98 282 108" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity="0.600"/></g>
          <g id="knot"><rect x="180" y="132" width="40" height="36" rx="14" fill="#{Tone(ribbonDeep, 0.72f)}"/><rect x="180" y="130" width="40" height="35" rx="14" fill="url(#ribbon)"/><rect x="188" y="135" width="16" height="6" rx="3" fill="#fff" opacity="0.650"/></g>
        </svg>
        """;

    /// <summary>The colour of a shade: each channel at 45 percent.</summary>
    private static string Shade(string color) => Tone(color, 0.45f);

    /// <summary>
    /// Multiplies each byte of a hex colour and drops the fraction: "d92f7c" at 0.45 gives 97, 21
    /// and 55, so "611537". The colour must come without "#", or FromHexString throws, and light
    /// must not exceed 1, or a channel could need three digits.
    /// </summary>
    private static string Tone(string color, float light) =>
        string.Concat(System.Convert.FromHexString(color).Select(channel => ((int)(channel * light)).ToString("x2")));
}
