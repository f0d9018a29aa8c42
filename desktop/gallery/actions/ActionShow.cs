/*
 * Describes actions to be watched, as tables of entries that ActionTile plays. An entry holds a
 * function, not an action, because each restart needs a fresh action for a fresh piece. Eases is
 * generated: Family makes three entries from three wrappers, and Ease builds each as an even move
 * across joined with an eased move up. Actions is written out by hand. Room, Value, Body and
 * Watched tell the tile how large the piece is, where it starts, what the line follows and for how
 * long.
 */
using Velvet.Actions;
using Velvet.Extras;
using Velvet.Skeletons;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// One action to watch. Its line is the way that the piece takes, or a value of the piece over the time.
/// </summary>
internal sealed partial record ActionShow(string Name, string Picture, Func<SceneObject, JxAction> Make)
{
    /// <summary>
    /// Entries made of several parts add up to it by hand: "Sequence" takes 0.5 + 0.4 + 0.5 and
    /// "Repeat" 4 * 0.35, both 1.4. They have to be adapted if this changes.
    /// </summary>
    private const float Seconds = 1.4f;
    /// <summary>
    /// Picked by the family's number, 0 to 10. A further family needs a further name here, or
    /// Family reads past the end.
    /// </summary>
    private static readonly string[] Fruits = ["strawberry", "orange", "lemon", "pear", "gem", "grapes", "blueberries", "cherries", "peach", "apple", "kiwi"];

    /// <summary>
    /// The box of the eases, flatter than High: "Back" and "Elastic" run beyond their ends and need
    /// space above and below. Both sizes must stay above the tables in the text, since static
    /// fields are set in that order and building an entry already reads them.
    /// </summary>
    private static readonly Vector2 Low = new(2.5f, 0.62f);
    /// <summary>
    /// The default room. A piece starts at -High / 2, so a move by High crosses the box from corner
    /// to corner.
    /// </summary>
    private static readonly Vector2 High = new(2.5f, 0.95f);

    /// <summary>The box in which the piece moves.</summary>
    public Vector2 Room { get; init; } = High;

    /// <summary>
    /// Null means that the piece travels and its position is drawn. Otherwise the piece stays in
    /// the middle, is made larger, and this is read after each step. The value has to change during
    /// the trace, because FitIntoRoom divides by the highest less the lowest.
    /// </summary>
    public Func<SceneObject, float>? Value { get; init; }

    /// <summary>Makes what takes the place of the picture.</summary>
    public Func<SceneObject>? Body { get; init; }

    /// <summary>Where the name is not in the way of the line.</summary>
    public Alignment NameAt { get; init; } = Alignment.LowerCenter;

    /// <summary>How long the line is followed; an endless action has no length of its own.</summary>
    public float Watched { get; init; }

    /// <summary>A family a row: in, out, and both.</summary>
    public static readonly ActionShow[] Eases =
    [
        .. Family(0, "Sine", a => new JxEaseSineIn(a), a => new JxEaseSineOut(a), a => new JxEaseSineInOut(a)),
        .. Family(1, "Quad", a => new JxEaseQuadIn(a), a => new JxEaseQuadOut(a), a => new JxEaseQuadInOut(a)),
        .. Family(2, "Cubic", a => new JxEaseCubicIn(a), a => new JxEaseCubicOut(a), a => new JxEaseCubicInOut(a)),
        .. Family(3, "Quart", a => new JxEaseQuartIn(a), a => new JxEaseQuartOut(a), a => new JxEaseQuartInOut(a)),
        .. Family(4, "Quint", a => new JxEaseQuintIn(a), a => new JxEaseQuintOut(a), a => new JxEaseQuintInOut(a)),
        .. Family(5, "Expo", a => new JxEaseExponentialIn(a), a => new JxEaseExponentialOut(a), a => new JxEaseExponentialInOut(a)),
        .. Family(6, "Circ", a => new JxEaseCircIn(a), a => new JxEaseCircOut(a), a => new JxEaseCircInOut(a)),
        .. Family(7, "Rate 3", a => new JxEaseIn(a, 3), a => new JxEaseOut(a, 3), a => new JxEaseInOut(a, 3)),
        .. Family(8, "Back", a => new JxEaseBackIn(a), a => new JxEaseBackOut(a), a => new JxEaseBackInOut(a)),
        .. Family(9, "Elastic", a => new JxEaseElasticIn(a), a => new JxEaseElasticOut(a), a => new JxEaseElasticInOut(a)),
        .. Family(10, "Bounce", a => new JxEaseBounceIn(a), a => new JxEaseBounceOut(a), a => new JxEaseBounceInOut(a)),
    ];

    /// <summary>
    /// Make may look at the piece, which already hangs in the tile by then: "Random bend" needs its
    /// parent to turn the goal into world coordinates, and "Scale to" starts from the scale that
    /// the picture was given. "Breathe" and "Notice" set Watched, so Trace doesn't ask them for a
    /// duration.
    /// </summary>
    public static readonly ActionShow[] Actions =
    [
        new("Move to", "pieces/bee", _ => new JxMoveTo(Seconds, High / 2)),
        new("Jump by", "pieces/frog", _ => new JxJumpBy(Seconds, new(High.X, 0), High.Y, 3)),
        new("Bezier to", "pieces/butterfly", _ => new JxBezierTo(Seconds, new(new(-1.5f, 1.2f), new(1.5f, -1.2f), High / 2))),
        new("Round a centre", "pieces/ladybird", _ => new JxRotateRoundTo(Seconds, 0.4f, default, -90, 360)),
        new("Spiral", "pieces/shell", _ => new JxRotateMoveRoundTo(Seconds, 0.1f, 0.5f, default, -90, 720)),
        new("Random bend", "pieces/bird", static piece => new JxEaseQuadInOut(EffectUtil.CreateBesizeAction(
            piece.Transform.Parent!,
            piece.Transform.Position,
            piece.Transform.Parent!.PointToWorld(High / 2),
            Seconds,
            new(20, 40, 0.2f, 0.3f),
            new(10, 30, 0.6f, 0.7f)))),
        new("Scale to", "pieces/cupcake", static piece => new JxScaleTo(Seconds, piece.Transform.LocalScale * 0.4f)) { Value = Height },
        new("Rotate by", "pieces/sunflower", _ => new JxEaseBackOut(new JxRotateBy(Seconds, 0, 0, 180)))
        {
            // The ease carries the turn past 180 degrees before it settles, which shows as a hump
            // near the end of the line.
            Value = static piece => piece.Transform.LocalAngles.Z,
        },
        new("Reverse", "pieces/turtle", _ => new JxReverseTime(new JxEaseBounceOut(new JxMoveBy(Seconds, High)))),
        new("Fade out", "pieces/cloud", _ => new JxFadeOut(Seconds)) { Value = static piece => piece.getOpacity() },
        new("Tint to", "pieces/ice", _ => new JxTintTo(Seconds, 1, 0.3f, 0.5f)) { Value = static piece => piece.getColor().G },
        new("Blink", "pieces/lantern", _ => new JxBlink(Seconds, 4)) { Value = static piece => piece.getVisible() ? 1 : 0 },
        new(
            "Sequence",
            "pieces/fish",
            _ => new JxSequence(new JxMoveBy(0.5f, new(High.X / 2, 0)), new JxMoveBy(0.4f, new(0, High.Y)), new JxMoveBy(0.5f, new(High.X / 2, 0)))),
        new(
            "Spawn",
            "pieces/maple-leaf",
            static _ =>
                new JxSpawn(
                    new JxMoveBy(Seconds, new(High.X, 0)),
                    new JxEaseSineOut(new JxMoveBy(Seconds / 2, new(0, High.Y))),
                    new JxRotateBy(Seconds, 0, 0, -360))),
        new("Repeat", "pieces/chick", _ => new JxRepeat(new JxJumpBy(0.35f, new(High.X / 4, 0), 0.5f, 1), 4)),
        new("Jelly pop", "pieces/pudding", static piece => EffectUtil.CreateJellyPopAction(piece, 0)) { Value = Height },
        new("Jelly", "pieces/candy", static piece => EffectUtil.CreateJellyAction(piece, 0, 2)) { Value = Height },
        new("Pop out", "pieces/bubbles", static piece => EffectUtil.CreateJellySlowPopOutAction(piece, 0.4f)) { Value = Height },
        new("Breathe", "pieces/teddy", static piece => EffectUtil.CreateBreatheEffect(piece, 1.08f, 0.94f, 0.6f)) { Value = Height, Watched = 2.4f },
        new("Notice", "pieces/gift", static piece => EffectUtil.CreateNoticeAction(piece)) { Value = Height, Watched = 2.6f },
        new("Skeleton fade", "pieces/snowflake", _ => new JxSkelFadeIn(Seconds)) { Value = static piece => piece.getOpacity() },
    ];

    /// <summary>
    /// Reads the vertical scale alone, so where an action squashes a piece, the line shows the
    /// change in height and not the one in width.
    /// </summary>
    private static float Height(SceneObject piece) => piece.Transform.LocalScale.Y;

    /// <summary>
    /// Expects the wrappers in the order in, out, both; the names go by position. Family(1, "Quad",
    /// ...) gives "Quad in", "Quad out" and "Quad both", all with the orange.
    /// </summary>
    private static ActionShow[] Family(int number, string name, params ReadOnlySpan<Func<JxFiniteTimeAction, JxActionEase>> eases)
    {
        var picture = "pieces/" + Fruits[number];
        return [Ease($"{name} in", picture, eases[0]), Ease($"{name} out", picture, eases[1]), Ease($"{name} both", picture, eases[2])];
    }

    /// <summary>An even way across and an eased one up draw the curve of the ease.</summary>
    private static ActionShow Ease(string name, string picture, Func<JxFiniteTimeAction, JxActionEase> ease) =>
        new(name, picture, _ => new JxSpawn(new JxMoveBy(Seconds, Low.X, 0, 0), ease(new JxMoveBy(Seconds, 0, Low.Y, 0))))
        {
            // The room equals the distance moved, so the curve runs from its lower left to its
            // upper right corner. Half way across, "Quad in" has risen by a quarter and "Quad out"
            // by three quarters. An "out" curve thus leaves the lower right free for the name, the
            // others the upper left. The test goes by the ending that Family gives the name.
            Room = Low,
            NameAt = name.EndsWith("out", StringComparison.Ordinal) ? Alignment.LowerRight : Alignment.UpperLeft,
        };
}
