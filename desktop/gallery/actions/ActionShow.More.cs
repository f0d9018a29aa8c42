/*
 * Holds a further table of actions for ActionTile, with the bodies and readings that they need.
 * The tile makes a piece, from Body or else from the picture, and hands it to Make. It first runs
 * the action on a second piece to draw the line, then on the visible one. Without a Value the line
 * is the piece's path; with one it is that value over time, stretched to the height of the room.
 */
using Velvet.Actions;
using Velvet.Extras;
using Velvet.Skeletons;

namespace Velvet.Desktop.Gallery;

/// <summary>The other halves of pairs, what acts at once, and what needs another target than a sprite.</summary>
internal sealed partial record ActionShow
{
    /// <summary>
    /// A quarter of the usual time, 0.35 seconds. It spaces out actions that take no time
    /// themselves, which would otherwise all happen in one step.
    /// </summary>
    private const float Beat = Seconds / 4;

    /// <summary>
    /// A moving piece starts at minus half its room, here (-1.25, -0.475). "By" entries add to
    /// that: High leads to (1.25, 0.475). "To" entries name the goal itself, so "Jump to" lands at
    /// (1.25, -0.475), level with its start.
    /// </summary>
    public static readonly ActionShow[] More =
    [
        new("Move by", "pieces/donut", _ => new JxMoveBy(Seconds, High)),
        new("Jump to", "pieces/cookie", _ => new JxJumpTo(Seconds, new(High.X / 2, -High.Y / 2), High.Y, 2)),
        new("Bezier by", "pieces/rose", _ => new JxBezierBy(Seconds, new(new(0, 1.25f), new(High.X, 1.25f), new(High.X, 0)))),
        new(
            "Place",
            "pieces/key",
            _ =>
                new JxSequence(
                    new JxDelayTime(Beat),
                    new JxPlace(new(0, High.Y / 2), false),
                    new JxDelayTime(Beat),
                    new JxPlace(new(High.X / 2, 0), false),
                    new JxDelayTime(Beat))),
        new(
            "Parallel",
            "pieces/blossom",
            static _ =>
                new JxParallel(new JxMoveBy(Seconds, new(High.X, 0)), new JxMoveBy(Seconds / 2, new(0, High.Y)), new JxRotateBy(Seconds, 0, 0, -360))),
        new(
            "Custom ease",
            "pieces/pancakes",
            static _ =>
                new JxSpawn(
                    new JxMoveBy(Seconds, new(High.X, 0)), new JxEaseCustom(new JxMoveBy(Seconds, new(0, High.Y)), static t => MathF.Floor(t * 4) / 4))),
        new("Double speed", "pieces/mushroom", static _ => new JxSpeed(new JxRepeatForever(new JxMoveBy(Seconds, High), new JxMoveBy(Seconds, -High)), 2))
        {
            // The repeat inside never ends, so Trace needs to be told a length. At double speed
            // the way there and the way back take 0.7 seconds each, and 1.4 seconds show one full
            // round.
            Watched = Seconds,
        },
        new("Scale by", "pieces/cake", _ => new JxScaleBy(Seconds, 0.4f)) { Value = Height },
        new("Rotate to", "pieces/tulip", _ => new JxRotateTo(Seconds, 0, 0, 150)) { Value = Turn },
        new("Rotate evenly", "pieces/daisy", _ => new JxRotateToTest(Seconds, new(0, 0, 300))) { Value = Turn },
        new("Fade in", "pieces/umbrella", _ => new JxFadeIn(Seconds)) { Value = static piece => piece.getOpacity() },
        new("Fade to", "pieces/tea", _ => new JxFadeTo(Seconds, 0.3f)) { Value = static piece => piece.getOpacity() },
        new("Tint by", "pieces/coconut", _ => new JxTintBy(Seconds, -0.6f, 0, 0)) { Value = static piece => piece.getColor().R },
        new(
            "Toggle and show",
            "pieces/candle",
            _ => new JxSequence(new JxDelayTime(Beat), new JxToggleVisibility(), new JxDelayTime(Beat), new JxShow(), new JxDelayTime(Beat)))
        {
            // Draws steps: 1 for the first beat, 0 after the toggle, 1 again after the show. The
            // delay at the end gives the last step its width in the line.
            Value = static piece => piece.getVisible() ? 1 : 0,
        },
        new("Hide", "pieces/ring", _ => new JxSequence(new JxDelayTime(Seconds / 2), new JxHide(), new JxDelayTime(Seconds / 2)))
        {
            // Follows the alpha of the colour, not getVisible as the entry above does. Equal
            // delays put the change in the middle of the line.
            Value = static piece => piece.getColor().A,
        },
        new("Skeleton fade out", "pieces/cocktail", _ => new JxSkelFadeOut(Seconds)) { Value = static piece => piece.getOpacity() },
        new("Font fade", "", _ => new JxFontFadeTo(Seconds, 0)) { Body = NewWord, Value = static piece => piece.Get<WorldLabel>()?.Color.A ?? 0 },
        new("Particle size", "", _ => new JxScaleParticleTo(Seconds, 0.5f, 3))
        {
            Body = static () => ParticleEffect.Build("rise", tint: Color.Hex("FF6FB5"), picture: "effects/heart", size: 0.2f),
            Value = static piece => piece.GetParticleStartSize(),
        },
        new("Anchored place", "", _ => new JxUIAnchorPositionChangeTo(Seconds, High / 2)) { Body = NewCard },
        new("Size of a rectangle", "", _ => new JxUISizeChangeTo(Seconds, new(220, 40)))
        {
            // The cast holds because NewCard is made with a RectTransform. The line follows the
            // width alone, on its way to 220; the change in height is seen on the card but not in
            // the line.
            Body = NewCard,
            Value = static piece => ((RectTransform)piece.Transform).SizeDelta.X,
        },
    ];

    /// <summary>
    /// Degrees need no scaling here: FitIntoRoom stretches whatever range it finds, so turns to 150
    /// and to 300 both fill the height.
    /// </summary>
    private static float Turn(SceneObject piece) => piece.Transform.LocalAngles.Z;

    private static SceneObject NewWord() => new("Word") { new WorldLabel { Text = "Velvet", Size = 0.6f, Color = Palette.Plum, SortingOrder = 3 } };

    /// <summary>
    /// These two actions need a rectangle, which a sprite lacks. At a scale of 0.01 the 60 units
    /// become 0.6 in the world, and the later 220 by 40 become 2.2 by 0.4, which still fits into
    /// High.
    /// </summary>
    private static SceneObject NewCard() => new("Card", new RectTransform { Size = new(60, 60), LocalScale = new(0.01f, 0.01f, 1) })
    {
        // Drawn above the tile's line, which has the order 1.
        new Canvas { Place = CanvasPlace.InWorld, SortingOrder = 3 },
        new Image { Sprite = Resources.Picture("kit/pill"), PixelsPerUnit = 2 },
    };
}
