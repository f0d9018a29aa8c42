/*
 * Draws one place of the strip, which ReplayScreen fills again whenever the number of shown rounds
 * changes. Show hides the slot or sets its opacity, picture, colour and size together, so nothing
 * stays from the round it held before.
 */
using Velvet.GridCore;

namespace Velvet.Developer;

/// <summary>A round on the strip of a replay: a dot for a board, a sign for what was done.</summary>
internal sealed class ReplaySlot : Part
{
    private const float Later = 0.45f, Now = 1.24f;

    /// <summary>A refused swap is grey, a swap pink, a booster orange, a shuffle blue.</summary>
    [Names<Sprite>]
    private static readonly (string Picture, Color Tint)[] Looks =
    [
        ("workshop/mark-cross", Color.Hex("A9A0C4")), ("workshop/mark-swap", Color.Hex("F0569A")),
        ("workshop/mark-tick", Color.Hex("FFA02E")), ("workshop/mark-again", Color.Hex("4FA3F0")),
    ];

    /// <summary>
    /// The sign lies over it; the tint goes to this picture alone.
    /// </summary>
    private readonly Image back = new() { Sprite = Resources.Picture("kit/light"), TakesTouches = false };
    private readonly Icon sign = new("Sign", "workshop/mark-swap", RectTransform.At(0, 0, 40, 40));
    private readonly FadeGroup fade = new();

    public ReplaySlot(RectTransform place) : base("Round", place)
    {
        Add(fade);
        Add(new SceneObject("Back", RectTransform.At(0, 0, 56, 56)) { back });
        Add(sign);
    }

    public void Show(RoundData? round, bool isPast, bool isNow)
    {
        // Without a round the slot is only hidden; its old look does not matter, as the next round
        // sets it all.
        Item.Active = round is not null;
        if (round is not { } shown) return;
        fade.Alpha = isPast ? 1 : Later;
        var isDot = shown.roundType is RoundType.State;
        // For an operation, subId is its index in the tracker's list, from which ReplayScene made
        // the round.
        var (picture, tint) = isDot ? ("workshop/mark-swap", Color.White) : LookOf(GamePlayTracker.Instance!.ReplayDataOperation[shown.subId]);
        (back.Color, sign.Item.Active, sign.Image.Sprite) = (tint, !isDot, Resources.Picture(picture));
        // Scales the whole slot: a dot is 56 * 0.28 = 16 units wide, the present one 19, a present
        // sign 69.
        var size = (isDot ? 0.28f : 1) * (isNow ? Now : 1);
        Rect.LocalScale = new(size, size, 1);
    }

    /// <summary>
    /// The kind of operation is itself the index, so Looks must keep that order. Index 0 is left
    /// for refused swaps.
    /// </summary>
    private static (string Picture, Color Tint) LookOf(OperationItem done) => Looks[done switch
    {
        { OperType: OperationItem.Swap, success: false } => 0,
        _ => done.OperType,
    }];
}
