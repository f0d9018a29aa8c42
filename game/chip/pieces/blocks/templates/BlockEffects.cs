/*
 * Builds the short-lived pictures and particle bursts that go with blocks, and registers a builder
 * for each under a template name. At module load, Register walks two tables and two lists of
 * directions and hands Templates functions, not finished objects, so nothing is drawn or looked up
 * until a template is asked for. A builder puts pictures from EffectPictures or CrowInFlight under
 * one root through Acted, which also adds the clip that moves them. The small helpers below the
 * tables differ mainly in where they put the pivot of the "Look" object, since that decides which
 * way a picture shrinks, grows or turns.
 */
using System.Runtime.CompilerServices;
using static Velvet.ChipCore.EffectPictures;

namespace Velvet.ChipCore;

/// <summary>What blocks show beside themselves, by the names of the pool's templates.</summary>
internal static class BlockEffects
{
    /// <summary>
    /// Distance from the middle of a cell to its edge. Poured lifts its picture by this much, so
    /// the effect's own origin lies at the foot of the cell instead of its middle.
    /// </summary>
    private const float Half = BoardManager.slotoffset / 2;
    /// <summary>
    /// Tints are six hex digits without a leading sign, because Burst passes them straight to
    /// Color.Hex.
    /// </summary>
    private const string Chocolate = "6B3A22";
    private const string Cream = "FFF0D8";
    private const string Slime = "A5E02E";
    private const string Thread = "F2558F";
    private const string Jam = "E05CB0";
    private const string Silk = "3CC9B8";
    private const string Feather = "5F63CF";
    private const string Magic = "C77BFF";
    private const string Gold = "FFD24A";

    /// <summary>
    /// Keys are the part of the template name after "Chip/GameEffect/". Values are functions, so
    /// each call builds a new tree and no two effects share a renderer. Where the clip is null,
    /// Acted adds no ClipPlayer: the particles play alone, or the picture stays still as in
    /// RemoveRibbonRolling. A key entered twice would not throw; the later entry would silently
    /// replace the earlier one.
    /// </summary>
    private static readonly Dictionary<string, Func<SceneObject>> Effects = new()
    {
        ["PastryBagStunStart"] = static () => Acted(BlockClips.Flinch, Standing("pastry-bag-stunned"), Burst("puff", Cream)),
        ["PastryBagStunLoop"] = static () => Acted(BlockClips.Dizzy, Standing("pastry-bag-stunned")),
        ["PastryBagStunEnd"] = static () => Acted(BlockClips.Wake, Standing("pastry-bag")),
        ["PastryBagAction"] = static () => Acted(BlockClips.Squirt, Standing("pastry-bag")),
        ["PastryBagDamaged"] = static () => Acted(BlockClips.Collapse, Standing("pastry-bag"), Burst("crumbs", Cream, "board/crumb-cream")),
        ["PastryBagCrushed"] = static () => Acted(BlockClips.Lie, Standing("pastry-bag-broken")),
        ["ThrowingChocolateDrop"] = static () => Acted(BlockClips.Tumble, Floating("chocolate-drop")),
        ["Obstacle_chocolatejail_make"] = static () => Acted(BlockClips.Pour, Poured("jail"), Burst("splash", Chocolate, size: 0.6f)),

        ["GreenSlimeParentStunStart"] = static () => Acted(BlockClips.QuickFlinch, Standing("slime")),
        ["GreenSlimeParentStunLoop"] = static () => Acted(BlockClips.Dizzy, Standing("slime-stunned")),
        ["GreenSlimeParentStunEnd"] = static () => Acted(BlockClips.Wake, Standing("slime")),
        ["GreenSlimeParentDeathStart"] = static () => Acted(BlockClips.Flinch, Standing("slime-stunned"), Burst("splash", Slime, size: 0.6f)),
        ["GreenSlimeParentDeathLoop"] = static () => Acted(BlockClips.Lie, Standing("slime-dead")),
        ["GreenSlimeParentBreed"] = static () => Acted(BlockClips.Swell, Standing("slime")),
        ["GreenSlimePop"] = static () => Acted(null, Burst("splat", Slime, size: 0.8f)),

        ["RescueFriendCrush"] = static () => Acted(null, Burst("crumbs", Gold, "effects/star"), Burst("shockwave", Gold, size: 0.5f)),
        ["RescueFriendCollect"] = static () => Acted(BlockClips.Cheer, Standing("gingerman")),
        ["PocketCollectFinish"] = static () => Acted(null, Burst("arrive", Gold, "effects/star")),

        ["Eff_Jam_make"] = static () => Acted(BlockClips.Spread, Floating("jelly-floor"), Burst("splash", Jam, size: 0.6f)),
        ["FillingSweetMilk"] = static () => Acted(BlockClips.Rise, Standing("milk"), Burst("splash", "FFFFFF", size: 0.5f)),
        ["FillingSweetMilkDiagonal"] = static () => Acted(BlockClips.Widen, Cornered("milk"), Burst("splash", "FFFFFF", size: 0.5f)),

        ["RemoveRibbonHV"] = static () => Acted(BlockClips.WindUp, Rolled("ribbon-straight")),
        ["RemoveRibbonEdge"] = static () => Upright(Acted(BlockClips.WindUp, Rolled("ribbon-end"))),
        ["RemoveRibbonCorner"] = static () => Acted(BlockClips.Vanish, Floating("ribbon-corner")),
        ["RemoveRibbonCornerReverse"] = static () => Acted(BlockClips.Vanish, Floating("ribbon-corner")),
        ["RemoveRibbonStart"] = static () => Off("ribbon-knot-1", null, Silk),
        ["RemoveRibbonEnd"] = static () => Acted(BlockClips.WindUp, Rolled("ribbon-straight"), Burst("crumble", Silk, "effects/streak")),
        ["RemoveRibbonRolling"] = static () => Acted(null, Floating("ribbon-roll")),
        ["RemoveRibbonRollingEnd"] = static () => Acted(BlockClips.Vanish, Floating("ribbon-roll"), Burst("crumble", Silk, "effects/streak")),
        ["RemoveYarn"] = static () => Acted(null, Burst("crumble", Thread, "effects/streak", 0.7f)),
        ["RemoveKnotHP1"] = static () => Off("ribbon-knot-1", null, Silk),
        ["RemoveKnotHP2"] = static () => Off("ribbon-knot-2", "ribbon-knot-1", Silk),
        ["RemoveKnotHP3"] = static () => Off("ribbon-knot-3", "ribbon-knot-2", Silk),
        ["RemoveClothButtonHP1"] = static () => Off("yarn-button-1", null, Thread),
        ["RemoveClothButtonHP2"] = static () => Off("yarn-button-2", "yarn-button-1", Thread),
        ["RemoveClothButtonHP3"] = static () => Off("yarn-button-3", "yarn-button-2", Thread),
        ["RemoveClothButtonHP2Finish"] = static () => Off("yarn-button-2", null, Thread),
        ["RemoveClothButtonHP3Finish"] = static () => Off("yarn-button-3", null, Thread),
    };

    /// <summary>
    /// These go under "Chip/GamePlaying/" instead. BlockTemplates.Crumbs looks up JailCrush,
    /// WaferCrush, CakeCrush and GlassCrush by these very strings, so a renamed key must be changed
    /// there too.
    /// </summary>
    private static readonly Dictionary<string, Func<SceneObject>> Plays = new()
    {
        ["JailCrush"] = static () => Acted(null, Burst("crumbs", Chocolate, "board/crumb-chocolate")),
        ["WaferCrush"] = static () => Acted(null, Burst("crumbs", Cream, "board/crumb-wafer")),
        ["CakeCrush"] = static () => Acted(null, Burst("crumbs", Cream, "board/crumb-cake")),
        ["GlassCrush"] = static () => Acted(null, Burst("crumbs", "FFFFFF", "board/crumb-glass")),
        ["Eff_Crow_move"] = static () => Acted(BlockClips.Hop, CrowInFlight.Plain),
        ["Eff_Crow_attack"] = static () => Acted(BlockClips.Startle, CrowInFlight.Plain, Burst("crumbs", Feather, "effects/leaf")),
        ["Eff_Crow_remove"] = static () => Acted(BlockClips.Fly, CrowInFlight.Plain),
        ["Eff_MC_move"] = static () => Acted(BlockClips.Hop, CrowInFlight.Magical, Burst("sparkle", Magic, size: 0.6f)),
        ["Eff_MC_attack"] = static () => Acted(BlockClips.Startle, CrowInFlight.Magical, Burst("crumbs", Feather, "effects/leaf")),
        ["Eff_MC_remove"] = static () => Acted(BlockClips.Fly, CrowInFlight.Magical),
        ["Eff_MC_hit"] = static () => Acted(BlockClips.Cast, Standing("crow-magic"), Burst("sparkle", Magic)),
        ["Eff_MC_magic"] = static () => Acted(null, Burst("shockwave", Magic, size: 0.6f), Burst("sparkle", Magic)),
        ["Effect_Digging_Collect"] = static () => Unearthed("candy-small"),
        ["Effect_Digging_Collect_Treasure_G1"] = static () => Unearthed("treasure-1"),
        ["Effect_Digging_Collect_Treasure_G2"] = static () => Unearthed("treasure-2"),
        ["Effect_Digging_Collect_Treasure_G3"] = static () => Unearthed("treasure-3"),
        ["Obstacle_Pocket_collect_02"] = static () => Acted(BlockClips.Tumble, Floating("candy-small")),
    };

    /// <summary>
    /// The runtime calls this once when the module loads, so no other code has to. It must stay
    /// static, without parameters and without a result for the attribute to be accepted.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var (name, build) in Effects) Templates.Register("Chip/GameEffect/" + name, build);
        // The rename sits inside the function so that it is applied to every object built. Calling
        // build() here would make a single object at load time.
        foreach (var (name, build) in Plays) Templates.Register("Chip/GamePlaying/" + name, () => Named(build(), name));
        // Angles run counter-clockwise from the right, so T at 90 points up and B at 270 points
        // down. The loop variables are new in each round, so every lambda keeps its own angle. The
        // pocket loop further down starts from Left instead: what enters from the left travels
        // right, which is angle 0, and what enters from the bottom travels up, which is 90.
        foreach (var (side, angle) in (ReadOnlySpan<(string, float)>)[("R", 0), ("T", 90), ("L", 180), ("B", 270)])
        {
            Templates.Register("Chip/GameEffect/GreenSlimeBreedingStart" + side, () => Turned(Acted(BlockClips.Gather, Floating("slime-child")), angle));
            Templates.Register(
                "Chip/GameEffect/GreenSlimeBreedingEnd" + side,
                () => Turned(Acted(BlockClips.Flow, Floating("slime-child"), Burst("splash", Slime, size: 0.6f)), angle));
        }
        // A candy comes in from the side that the effect is named after.
        foreach (var (side, angle) in (ReadOnlySpan<(string, float)>)[("Left", 0), ("Bottom", 90), ("Right", 180), ("Top", 270)])
            Templates.Register(
                "Chip/GameEffect/PocketGoalIn" + side,
                () => Turned(Acted(BlockClips.Sink, Floating("candy-small"), Burst("puff", Cream, size: 0.7f)), angle));
    }

    /// <summary>
    /// Acted calls its root "Effect" whatever it shows; this puts the template's own name in its
    /// place. The object is changed in place and handed back, so the call fits in an expression.
    /// </summary>
    private static SceneObject Named(SceneObject effect, string name)
    {
        effect.Name = name;
        return effect;
    }

    /// <summary>A layer that comes off, and what stays below it.</summary>
    private static SceneObject Off([Names<Sprite>("chip/")] string layer, [Names<Sprite>("chip/")] string? below, string tint)
    {
        // The upper picture gets the name "Layer" and order 1, which keeps it apart from the one
        // below, named "Look" at order 0, and draws it on top. RemoveKnotHP3 thus takes
        // ribbon-knot-3 off and leaves ribbon-knot-2 showing; with null for the lower picture, as
        // in the Finish variants, nothing stays behind.
        var effect = Acted(BlockClips.ComeOff, Floating(layer, "Layer", order: 1), Burst("crumble", tint, "effects/streak"));
        if (below is not null) effect.Add(Floating(below));
        return effect;
    }

    /// <summary>A picture whose place is the foot of its cell.</summary>
    private static SceneObject Poured([Names<Sprite>("chip/")] string picture) => new("Look") { Drawn(picture, new(0, Half)) };

    /// <summary>A picture that is drawn together towards the right edge of its cell.</summary>
    private static SceneObject Rolled([Names<Sprite>("chip/")] string picture) => Hung(picture, new(Half, 0));

    /// <summary>Drawn to the right, and used upwards.</summary>
    private static SceneObject Upright(SceneObject effect)
    {
        // The turn goes on the inner object and a fresh root is wrapped around it. Whoever sets
        // the angles of the root later adds to these 90 degrees instead of overwriting them.
        effect.Transform.LocalAngles = new(0, 0, 90);
        return new("Effect") { effect };
    }

    /// <summary>A picture that grows out of the lower right corner of its cell.</summary>
    private static SceneObject Cornered([Names<Sprite>("chip/")] string picture) => Hung(picture, new(Half, -Half));

    /// <summary>
    /// The two offsets cancel, so at rest the picture lies in the middle of the cell while the
    /// pivot of "Look" is at the given point. With the pivot at (Half, 0), scaling "Look" to 0.5
    /// across moves the picture's middle to Half / 2, and scaling it to 0 closes it up on the right
    /// edge.
    /// </summary>
    private static SceneObject Hung([Names<Sprite>("chip/")] string picture, Vector3 from) =>
        new("Look", new Transform { LocalPosition = from }) { Drawn(picture, -from) };

    /// <summary>
    /// Candy and treasures share the clip and the golden stars; only the picture differs.
    /// </summary>
    private static SceneObject Unearthed([Names<Sprite>("chip/")] string picture) =>
        Acted(BlockClips.Unearth, Floating(picture), Burst("arrive", Gold, "effects/star"));

    /// <summary>Lets it happen in another direction; the picture itself stays upright.</summary>
    private static SceneObject Turned(SceneObject effect, float angle)
    {
        // Turning the root swings the path of the clip and the burst along with it.
        effect.Transform.LocalAngles = new(0, 0, angle);
        // The opposite turn cancels the root's for the picture: 90 and -90 leave it at 0. The path
        // needs a part with the default name "Look" holding a "Picture", as Floating makes it; an
        // effect without one would fail here on null.
        effect.Find("Look/Picture")!.Transform.LocalAngles = new(0, 0, -angle);
        return effect;
    }
}
