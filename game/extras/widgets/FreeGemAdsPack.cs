/*
 * Stacks a card, a highlight, an icon, a count and a tick, and picks which of them are seen.
 * SetAsCurrent and SetAsNext differ only in the highlight and share Show; SetAsClaimed leaves just
 * the tick on the icon. The constructor picks none of these states, so one has to be set after it.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>A cell of the free gems: how many gems a pack gives, and whether it is taken, there now or still to come.</summary>
public sealed class FreeGemAdsPack : Part
{
    public const int Size = 170;

    private readonly Caption rewardText = new("Count", TextLook.WhiteNumber with { Size = 44 }, Pinned(Alignment.LowerCenter, 0, 6, Size, 54));
    private readonly Icon image = new("Image", "icons/gem", At(0, 16, 100, 100));
    private readonly Panel currentObject = new("Current", "kit/tile-yellow", new RectTransform().Fill());
    private readonly Tick claimedObject = new("Claimed", Pinned(Alignment.UpperRight, 10, 10, 70, 70));

    public FreeGemAdsPack(string name, RectTransform place) : base(name, place)
    {
        foreach (var part in new SceneObject[] { new Panel("Card", "kit/tile-lilac", new RectTransform().Fill()), currentObject, image, rewardText, claimedObject }) Add(part);
    }

    public Image GetIconImage() => image.Image;
    public void SetAsCurrent(int rewardCount) => Show(rewardCount, isCurrent: true);
    public void SetAsNext(int rewardCount) => Show(rewardCount, isCurrent: false);

    /// <summary>
    /// The count is hidden but keeps its text; Show writes it anew and undoes all three switches,
    /// so a claimed cell can be used again.
    /// </summary>
    public void SetAsClaimed() => (rewardText.Item.Active, claimedObject.Item.Active, currentObject.Item.Active) = (false, true, false);

    private void Show(int rewardCount, bool isCurrent)
    {
        rewardText.Label.Text = $"x{rewardCount}";
        (rewardText.Item.Active, claimedObject.Item.Active, currentObject.Item.Active) = (true, false, isCurrent);
    }
}
