/*
 * Draws one present of the track and switches it between its three states. The constructor makes
 * the pictures, marks and button for all the states at once, and Show then turns them on or off,
 * together with the number on the track. The pack decides nothing about the state: PopupCollector
 * reads it from the player's data and calls one of the SetAs methods, passing the action that a
 * touch shall run. The constructor chooses no state, so one of these calls has to follow before
 * the pack is seen.
 */
using Popup;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>A present along the track: locked, ready to take, or taken. The last one stands large on a podium.</summary>
public sealed class UICollectorPack : Part
{
    private const float UnlockTime = 0.3f;

    [Names<Sprite>("daily/present-", "-closed")]
    private static readonly string[] Colors = ["pink", "blue", "violet", "teal", "orange"];

    /// <summary>Coins lie about the large present.</summary>
    private static readonly (float X, float Y, float Size)[] Coins =
        [(-226, -122, 100), (-292, -150, 92), (-168, -154, 88), (230, -126, 100), (168, -152, 92), (296, -156, 86)];

    private readonly SceneObject lockerMark = new Icon("Lock", "daily/lock", At(-138, -62, 72, 84));
    private readonly SceneObject tickMark;
    private readonly PushButton button;
    private readonly Icon closed, ready, taken;
    /// <summary>
    /// Null for the last present, which has no card; Show checks for that before it changes the
    /// picture.
    /// </summary>
    private readonly Panel? levelBoard;
    private readonly bool isGrand;

    public UICollectorPack(int index, RectTransform place) : base($"Pack {index + 1}", place)
    {
        // Has to be set before AddReward is called, which reads it.
        isGrand = index == CollectorUtility.CollectorCheckpoint.Count - 1;
        // The colours repeat after five presents: index 7 gives 7 % 5 = 2, which is violet. A
        // colour added to the list needs a closed, a ready and a taken picture.
        var color = isGrand ? "gold" : Colors[index % Colors.Length];
        var (x, size) = isGrand ? (0, 420f) : (-90, 196f);
        closed = new("Closed", $"daily/present-{color}-closed", At(x, 6, size, size));
        // The open present is a quarter taller, and raised by an eighth so that its foot stays
        // put. At size 196 it is 245 high around 30.5, so its foot is at -92, just like that of
        // the closed one at 6 - 98.
        ready = new("Ready", $"daily/present-{color}-ready", At(x, 6 + size / 8, size, 1.25f * size));
        taken = new("Taken", $"daily/present-{color}-taken", At(x, 6, size, size)) { new FadeGroup { Alpha = 0.75f } };
        if (!isGrand) Add(levelBoard = new("Card", "kit/tile-lilac", new RectTransform().Fill()));
        if (isGrand) foreach (var (side, up, coin) in Coins) Add(new Icon("Coin", "icons/coin", At(side, up, coin, coin)));
        foreach (var present in new[] { closed, ready, taken }) Add(present);
        AddReward(CollectorUtility.CollectorCheckpoint[index]);
        var small = ButtonLook.Small(Tint.Green);
        // The place chosen here is undone for the touch area below: a button at (76, -104) gets a
        // child at (-76, 104), back in the middle of the present. As a child of the button, that
        // area also goes away with it when the present is locked or taken.
        button = isGrand
            ? new("Claim", ButtonLook.Large(Tint.Green), At(0, -350, 400, 136)) { Key = "button.collect" }
            : new("Claim", small with { Text = small.Text with { Size = 42 } }, At(76, -104, 196, 84)) { Key = "button.collect" };
        // The present itself is what shines, so a touch anywhere on it takes it.
        button.Add(new SceneObject("Reach", new RectTransform { Size = place.Size, AnchoredPosition = -button.Rect.AnchoredPosition }) { new Hitbox() });
        tickMark = new Tick("Tick", isGrand ? At(170, 170, 110, 110) : Pinned(Alignment.UpperRight, 8, 16, 78, 78));
        foreach (var part in new[] { lockerMark, tickMark, button }) Add(part);
    }

    /// <summary>
    /// Set only after the constructor has run, so the constructor must not use it.
    /// </summary>
    public required LevelIndicator levelIndicator { get; init; }

    public void SetAsLocked() => Show(isReady: false, isTaken: false);

    public void SetAsReadyClaim(int packIndex, Action<int> claim)
    {
        Show(isReady: true, isTaken: false);
        // A present can be made ready twice, as when FinishPlaying shows all the packs again.
        // Without this, one touch would then run the claim twice.
        button.Clicked.RemoveAll();
        button.Clicked.Add(() => claim(packIndex));
    }

    /// <summary>The track has just come so far: the lid jumps.</summary>
    public void Co_SetAsReadyClaim(int packIndex, Action<int> claim)
    {
        // Comes first, because it makes the open present and the button active, which the
        // animations then scale.
        SetAsReadyClaim(packIndex, claim);
        PopupAnimationUtility.AnimateScale(ready.Rect, Ease.OutBack, 0.6f, 1, UnlockTime);
        PopupAnimationUtility.AnimateScale(button.Rect, Ease.OutBack, 0, 1, UnlockTime, UnlockTime / 2);
        PopupAnimationUtility.AnimateScale(levelIndicator.Rect, Ease.OutBack, 1.4f, 1, UnlockTime);
        AudioManager.Play_SFX(AudioClipId.Purchased);
    }

    /// <summary>
    /// Only changes the looks and drops the claim action. The reward itself was given before, by
    /// CollectorUtility.Claim.
    /// </summary>
    public void SetAsClaimed()
    {
        Show(isReady: false, isTaken: true);
        button.Clicked.RemoveAll();
    }

    /// <summary>The tick lands on it.</summary>
    public void Stamp() => PopupAnimationUtility.AnimateScale(tickMark.Transform, Ease.OutBack, 2, 1, UnlockTime);

    /// <summary>
    /// Both false means locked. No caller passes both as true, which would show two presents at
    /// once.
    /// </summary>
    private void Show(bool isReady, bool isTaken)
    {
        (closed.Item.Active, ready.Item.Active, taken.Item.Active) = (!isReady && !isTaken, isReady, isTaken);
        (lockerMark.Active, button.Item.Active, tickMark.Active) = (!isReady && !isTaken, isReady, isTaken);
        if (levelBoard is { } board) board.Image.Sprite = Resources.Picture(isTaken ? "kit/door-green" : isReady ? "kit/tile-yellow" : "kit/tile-lilac");
        if (isReady || isTaken) levelIndicator.UnLock(isTaken);
        else levelIndicator.Lock();
    }

    private void AddReward(CollectorCheckpoint checkpoint)
    {
        if (isGrand)
        {
            // The large present names its reward in one big line and needs no small picture beside
            // it.
            Add(new Sticker("Reward", Sticker.Gold, 84, At(0, -206, 760, 110)) { Key = checkpoint.des });
            return;
        }
        Add(RewardSpriteTable.NewPicture("Reward", checkpoint.type, At(84, 42, 112, 112)));
        Add(new Caption("Words", TextLook.Words with { Size = 32 }, At(77, -38, 186, 44)) { Key = checkpoint.des });
    }
}
