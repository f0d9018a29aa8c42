/*
 * Builds the picture of one present and switches it between three looks: closed and still to come,
 * ready to take, or taken with a tick. The constructor makes the parts for all three once; the
 * SetAs methods then pick a look through Show, which turns the parts on and off. The popup sets
 * the minute and the callback at each opening, before it picks the first look.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>One present on the clock, at the minute that it comes in. The one that is next can be touched.</summary>
public sealed class UIRewardOnlinePack : Part
{
    private const float HopPause = 2;

    /// <summary>
    /// A colour names three pictures: index 2 needs daily/present-blue-closed, -ready and -taken.
    /// An index outside 0 to 5 throws in the constructor.
    /// </summary>
    [Names<Sprite>("daily/present-", "-closed")]
    private static readonly string[] Colors = ["pink", "teal", "blue", "violet", "orange", "gold"];

    private readonly Icon closed, ready, taken;
    private readonly Tick tick = new("Tick", At(62, 66, 62, 62));
    private readonly Caption remainTimeText;

    /// <param name="index">Which of the presents it is.</param>
    /// <param name="place">Where it stands.</param>
    public UIRewardOnlinePack(int index, RectTransform place) : base($"Present {index + 1}", place)
    {
        var color = Colors[index];
        closed = new("Closed", $"daily/present-{color}-closed", At(0, 10, 176, 176));
        ready = new("Ready", $"daily/present-{color}-ready", At(0, 30, 208, 260));
        taken = new("Taken", $"daily/present-{color}-taken", At(0, 10, 176, 176)) { new FadeGroup { Alpha = 0.8f } };
        remainTimeText = new("Minutes", TextLook.WhiteNumber with { Size = 32 }, new RectTransform().Fill(8, 0, 8, 0));
        selectImage = new("Ready", new RectTransform().Fill()) { new Aura("Light", 0, 20, size: 0.22f), ready };
        claimedObject = new("Later", new RectTransform().Fill()) { closed, taken, tick };
        foreach (var thing in new SceneObject[] { selectImage, claimedObject, new Panel("Plate", "kit/pill", At(0, -84, 132, 54)) { remainTimeText } })
            Add(thing);
        Add(new Hitbox());
        Add(Touch);
        Add(new TouchFeel());
    }

    /// <summary>Shown while it is the one to take.</summary>
    public SceneObject selectImage { get; }

    /// <summary>Shown before and after that.</summary>
    public SceneObject claimedObject { get; }

    private Button Touch { get; } = new();

    public void SetMinute(int minute) => remainTimeText.Key = ("timeDisplay.minutes", minute);

    public void SetCallback(Action claimEvent)
    {
        // The popup calls this at each opening; if the old callbacks stayed, one touch would claim
        // several times.
        Touch.Clicked.RemoveAll();
        Touch.Clicked.Add(claimEvent);
    }

    public void SetAsCurrent()
    {
        Show(isReady: true, isTaken: false);
        Hop();
    }

    public void SetAsNext() => Show(isReady: false, isTaken: false);
    public void SetAsClaimed() => Show(isReady: false, isTaken: true);

    /// <summary>The lid has just been lifted.</summary>
    public void Stamp() => PopupAnimationUtility.AnimateScale(taken.Rect, Ease.OutBack, 1.5f, 1, 0.3f);

    /// <summary>
    /// With isReady, isTaken makes no visible difference, as closed, taken and tick all lie in
    /// claimedObject, which is then off.
    /// </summary>
    private void Show(bool isReady, bool isTaken)
    {
        (selectImage.Active, claimedObject.Active, Touch.CanBeUsed) = (isReady, !isReady, isReady);
        (closed.Item.Active, taken.Item.Active) = (!isTaken, isTaken);
        tick.Item.Active = isTaken;
        // The hop loops without end, so a change of look has to stop it. SetAsCurrent therefore
        // hops after this call, not before.
        Tween.KillOf(ready.Rect);
    }

    private void Hop() => PopupAnimationUtility.AnimateScale(ready.Rect, Ease.OutBack, 0.86f, 1, 0.35f, HopPause).Loop(-1);
}
