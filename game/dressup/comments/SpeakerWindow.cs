/*
 * Shows one speaker at a time behind a mask, with a plate for the name. Both public Show methods
 * end in the private one, which replaces the person, dresses the heroine, sets the plate and
 * starts the pop. DialogueView picks the window, calls Show, then turns IsTalking on and off
 * around the writing of a line.
 */
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>A round window in which the face of whoever speaks pops in.</summary>
public sealed class SpeakerWindow : Part
{
    private const float PopTime = 0.25f;
    private const string Heroine = "nerys";

    /// <summary>Heads look out above the ring, and everything else stays within it.</summary>
    private readonly SceneObject face = new("Face", At(0, 109, 400, 520))
    {
        new Image { Sprite = Resources.Picture("kit/medallion-window"), TakesTouches = false },
        new Mask { ShowsShape = false },
    };
    private readonly Panel plate = new("Plate", "kit/label", Pinned(Alignment.LowerCenter, 0, -44, 240, 62));
    private readonly Caption name = new("Name", TextLook.WhiteWords with { Size = 34 }, new RectTransform().Fill(10, 0, 10, 0));
    private StoryPerson? person;

    public SpeakerWindow(string name, RectTransform place) : base(name, place)
    {
        plate.Add(this.name);
        Add(new Icon("Ring", "kit/medallion", new RectTransform().Fill()));
        Add(face);
        Add(plate);
    }

    /// <summary>
    /// Does nothing before the first Show, when there is no person yet.
    /// </summary>
    public bool IsTalking { set { if (person is not null) person.IsTalking = value; } }

    /// <summary>The heroine of the chapter, in what she wears.</summary>
    public void Show(IReadOnlyList<string> look) => Show(Heroine, "neutral", "", look);

    /// <summary>Somebody who has come to see her.</summary>
    public void Show(DialogueSpeakerData speaker)
    {
        var (who, mood, _) = Cast.Read(speaker.avatarPrefab);
        // The clothes matter only if the guest is the heroine herself, since nobody else is
        // dressed below.
        Show(who, mood, CustomLocalization.Get(speaker.name) ?? "", Cast.NerysEveryday);
    }

    private void Show(string who, string mood, string title, IReadOnlyList<string> look)
    {
        if (person is not null) World.Destroy(person.Item);
        person = Cast.New(who, At(0, -88, 334, 368));
        person.Mood = mood;
        if (who == Heroine) person.Figure.Clothes.AddRange(look);
        face.Add(person);
        // The heroine comes with an empty title, as does a guest whose name has no text.
        plate.Item.Active = title.Length > 0;
        name.Label.Text = title;
        Item.Active = true;
        // A pop still running would go on scaling the window. From zero it stays unseen for 0.25
        // seconds, then grows for another 0.25.
        Tween.KillOf(Rect);
        Rect.LocalScale = Vector3.Zero;
        Tween.Scale(Rect, 1, PopTime).Ease(Ease.OutBack).Delay(PopTime);
    }
}
