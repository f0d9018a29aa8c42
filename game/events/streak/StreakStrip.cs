/*
 * Draws a row of six presents, in full colour up to the number of wins, with a tray of pieces to
 * its right. The constructor lays this out from wins and pieces, and the strip does not follow
 * later changes. The latest present is kept apart, so that HideLatest can take it away and
 * DropLatest, called after it, can let it fall into its place.
 */
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>One present for each win in a row, and the pieces that come along into the next level.</summary>
public sealed class StreakStrip : Part
{
    public const float Width = 872, Height = 262;

    /// <summary>
    /// The centres run from -360 to 100, which leaves the tray, from 173 to 423, free on the right.
    /// </summary>
    private const float First = -360, Step = 92;
    private const float PieceStep = 75;
    private const float NotYet = 0.42f;

    [Names<Sprite>] private static readonly string[] Presents = ["events/gift-1", "events/gift-2", "events/gift-3", "events/gift-4", "events/gift-5", "events/gift-6"];

    private readonly SceneObject highlight;

    /// <summary>The present of the last win; none without one.</summary>
    private readonly SceneObject? latest;

    public StreakStrip(string name, RectTransform place, int wins, IReadOnlyList<SystemAwardItem> pieces) : base(name, place)
    {
        Add(new Image { Sprite = Resources.Picture("kit/tab-on"), TakesTouches = false });
        highlight = new("Highlight", At(0, 8, 190, 190))
        {
            new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFE36A"), TakesTouches = false },
        };
        // With 3 wins the third present is the latest; with 8 it is the sixth, as there are no
        // more; with 0 no index equals -1 and latest stays null.
        var last = Math.Min(wins, Presents.Length);
        for (var i = 0; i < Presents.Length; i++)
        {
            var present = NewPresent(i, i < last, i == last - 1);
            if (i == last - 1) latest = present;
            Add(present);
        }
        var tray = new Panel("Pieces", "kit/tray-pale", At(298, -28, 250, 158));
        // Centred whatever their number: two pieces come to -37.5 and 37.5, three to -75, 0 and
        // 75.
        foreach (var (i, piece) in pieces.Index()) tray.Add(NewPiece(piece, (i - (pieces.Count - 1) / 2f) * PieceStep));
        if (pieces.Count == 0) tray.Add(new Icon("Nothing yet", "events/gift-1", At(0, 0, 90, 100)) { Image = { Color = Color.White.WithA(NotYet) } });
        Add(tray);
    }

    public required TextKey Words
    {
        init => Add(new Caption("Words", TextLook.Title.On(Tint.Pink) with { Size = 41, Lip = 4 }, Pinned(Alignment.UpperCenter, 0, -14, Width - 60, 54))
        {
            Key = value,
        });
    }

    /// <summary>The latest present is still to come.</summary>
    public void HideLatest() => latest?.Active = false;

    /// <summary>It falls from above.</summary>
    public void DropLatest()
    {
        if (latest is null) return;
        latest.Active = true;
        var present = (RectTransform)latest.Transform;
        // Read before the lift, as the tween has to end where the layout put it.
        var place = present.AnchoredPosition;
        present.AnchoredPosition = place + new Vector2(0, 300);
        Tween.MoveAnchored(present, place, 0.45f).Ease(Ease.OutBounce).On(present);
    }

    private SceneObject NewPresent(int i, bool isWon, bool isLatest)
    {
        var size = isLatest ? 1.22f : 1;
        // The pivot at the lower edge lets the larger latest present grow upwards from the same
        // floor.
        var picture = new Icon(
            "Picture", Presents[i], new RectTransform { Pivot = new(0.5f, 0), Size = new Vector2(88, 99) * size, AnchoredPosition = new(0, -42) });
        if (!isWon) picture.Image.Color = Color.White.WithA(NotYet);
        var item = new SceneObject($"Win {i + 1}", At(First + i * Step, 0, Step, 160));
        if (isLatest) item.Add(highlight);
        item.Add(picture);
        // The sixth says 6+, because it also stands for longer streaks.
        item.Add(new Badge("Number", isWon ? Tint.Green : Tint.Purple, At(0, -66, 62 * size, 58 * size), i == Presents.Length - 1 ? $"{i + 1}+" : $"{i + 1}"));
        return item;
    }

    private static SceneObject NewPiece(SystemAwardItem piece, float x) => new("Piece", At(x, 0, PieceStep, 150))
    {
        new Icon("Picture", "kit/pixel", At(0, 26, 80, 80)) { Image = { Sprite = AssetUtility.CreateSystemItem(piece.type, piece.subType) } },
        new Caption("Count", TextLook.Number with { Size = 42 }, At(0, -44, PieceStep, 46), piece.numToString()),
    };
}
