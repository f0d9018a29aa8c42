using static VelvetEngine.RectTransform;

namespace Match3;

/// <summary>Tells what the chosen booster does, in the place of the goals.</summary>
public sealed class BoosterGuideView : Part
{
    private const float SlideTime = 0.25f;

    private readonly (string Picture, string Name, string Words)[] boosters;

    private readonly Icon icon = new("Icon", "icons/hammer", Pinned(Alignment.MiddleLeft, 36, 0, 160, 160));
    private readonly Caption name = new("Name", TextLook.Number, new RectTransform().Fill(220, 116, 40, 24), align: Alignment.MiddleLeft);
    private readonly Caption words = new("Words", TextLook.Words, new RectTransform().Fill(220, 24, 40, 96), align: Alignment.MiddleLeft);
    private readonly UIEdgeSnapPosition place;

    public BoosterGuideView(string title, RectTransform rect, params (string Picture, string Name, string Words)[] boosters) : base(title, rect)
    {
        this.boosters = boosters;
        Add(new Image { Sprite = Resources.Picture("kit/card") });
        Add(icon);
        Add(name);
        Add(words);
        place = new(rect, new(1.2f, 0));
        place.SetPositionVisibility(false);
    }

    public void Show(BoosterType booster) => Show((int)booster);

    /// <summary>Tells of one by its place among those that the guide knows.</summary>
    public void Show(int number)
    {
        var (picture, title, description) = boosters[number];
        icon.Image.Sprite = Resources.Picture(picture);
        name.Key = title;
        words.Key = description;
        place.Show(SlideTime, doKill: true);
    }

    public void Hide() => place.Hide(SlideTime, doKill: true);

    /// <summary>What was touched doesn't feel this booster, which goes on waiting.</summary>
    public void Refuse() => Refusal.Show(icon);
}
