/*
 * Shows nine kinds of tween side by side, all played with the ease or curve that is chosen below.
 * Each choice goes to Play, which redraws the line from the chosen function, puts every piece back
 * to rest and starts its tween anew. Kinds and the array of pieces share their index, so the two
 * must keep the same order.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Every kind of tween with any ease or curve; the line shows how it spreads over its time.</summary>
[GalleryPage(PageGroup.Motion, "Tweens", "icons/rocket")]
internal static class TweensPage
{
    /// <summary>
    /// The time of one way; there and back takes 2.2 seconds, after a delay of 0.2.
    /// </summary>
    private const float Seconds = 1.1f;
    private const int LinePoints = 60;

    /// <summary>
    /// Each entry makes its tween from the resting state that Rest sets. The cast in "Fill" holds
    /// because Play passes in nothing but Image.
    /// </summary>
    private static readonly (string Name, string Picture, Func<Graphic, Tween> Make)[] Kinds =
    [
        ("Move", "pieces/strawberry", static item => Tween.MoveAnchoredY(item.Rect, 70, Seconds)),
        ("Scale", "pieces/orange", static item => Tween.Scale(item.Rect, 1.5f, Seconds)),
        ("Turn", "pieces/sunflower", static item => Tween.RotateLocal(item.Rect, 180, Seconds)),
        ("Fade", "pieces/cloud", static item => Tween.Fade(item, 0, Seconds)),
        ("Tint", "pieces/ice", static item => Tween.Tint(item, Color.Hex("FF5C8A"), Seconds)),
        ("Fill", "pieces/chocolate", static item => Tween.Fill((Image)item, 0, Seconds)),
        ("Stretch", "pieces/pudding", static item => Tween.ScaleY(item.Rect, 0.5f, Seconds)),
        ("Follow", "pieces/bee", static item => Tween.FollowLocal(item.Rect, [(0, 0, 0), (60, 40, 0), (0, 80, 0), (-60, 40, 0), (0, 0, 0)], Seconds)),
        ("Shake", "icons/bell", static item => Tween.Shake(item.Rect, Seconds, 18)),
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        var page = new SceneObject("Tweens", new RectTransform().Fill());
        var pieces = new Image[Kinds.Length];
        for (var i = 0; i < Kinds.Length; i++)
        {
            var piece = new Icon("Piece", Kinds[i].Picture, At(0, 0, 110, 110));
            pieces[i] = piece.Image;
            // Three cards to a row: x is -330, 0 or 330 and y is 520, 220 or -80. Number 5 has
            // column 2 and row 1, so it stands at 330, 220.
            page.Add(new Panel(Kinds[i].Name, "kit/card", At(i % 3 * 330 - 330, 520 - i / 3 * 300, 300, 270))
            {
                piece,
                new Caption("Name", TextLook.Words with { Size = 34 }, Pinned(Alignment.LowerCenter, 0, 14, 260, 44), Kinds[i].Name),
            });
        }
        var line = new LineRenderer
        {
            InWorld = false,
            StartWidth = 0.08f,
            EndWidth = 0.08f,
            StartColor = Palette.Berry,
            EndColor = Color.Hex("FF941F"),
            SortingOrder = 2,
        };
        // The line is 7.8 long and begins at -3.9, so it ends at 3.9 and lies centered.
        stage.Things.Add(new SceneObject("Line", new Transform { LocalPosition = new(-3.9f, -5.7f) }) { line });
        var eases = new Choices("Eases", Pinned(Alignment.LowerCenter, 0, 20, 940, 124));
        page.Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 190, 1000, 400)) { eases });
        // Play tells the two sorts of names apart by trying the eases first, so a curve named like
        // an ease would never be loaded.
        eases.Fill([.. Enum.GetNames<Ease>(), .. Resources.LoadAll<Curve>("").Select(static curve => curve.Name)]);
        Play(nameof(Ease.Linear), pieces, line);
        eases.Changed.Add(name =>
        {
            Play(name, pieces, line);
            stage.Say(name);
        });
        return page;
    }

    private static void Play(string name, Image[] pieces, LineRenderer line)
    {
        // A null curve means that the name is an ease. If it is none, TryParse leaves ease at its
        // default, and the curve is used in its place.
        var curve = Enum.TryParse<Ease>(name, out var ease) ? null : Resources.Load<Curve>(name);
        line.Points.Clear();
        // Counting up to and including LinePoints gives 61 points, so both ends, 0 and 1, are
        // drawn.
        for (var i = 0; i <= LinePoints; i++)
        {
            // The cast keeps this from being a whole-number division, which would give 0 for all
            // points but the last. Point 30 has the share 0.5 and lies at x = 3.9.
            var share = i / (float)LinePoints;
            line.Points.Add(new(share * 7.8f, (curve?.At(share) ?? ease.At(share)) * 1.3f));
        }
        for (var i = 0; i < pieces.Length; i++)
        {
            // The old tween has to go before Rest, or it would go on moving the piece away from
            // where Rest has put it.
            Tween.KillOf(pieces[i].Owner);
            Rest(pieces[i]);
            var tween = Kinds[i].Make(pieces[i]).Loop(2, backAndForth: true).Delay(0.2f);
            _ = curve is null ? tween.Ease(ease) : tween.Ease(curve);
        }
    }

    /// <summary>
    /// Sets back whatever a kind may have changed, so a new kind that changes something else needs
    /// a line here. At rest a piece stands 14 above the middle, so "Move" climbs from 14 to 70.
    /// </summary>
    private static void Rest(Image piece)
    {
        (piece.Color, piece.Fill) = (Color.White, 1);
        (piece.Rect.AnchoredPosition, piece.Rect.LocalScale, piece.Rect.LocalAngles) = (new(0, 14), Vector3.One, Vector3.Zero);
    }
}
