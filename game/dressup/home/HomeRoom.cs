using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>Where a chapter plays, with the heroine in the light of the place. She waves back when she is touched.</summary>
public sealed class HomeRoom : Part
{
    /// <summary>From the middle of the room.</summary>
    private const float HeadHeight = 330;

    private readonly LivingPicture walls = new() { Picture = Resources.Picture(HomePlace.Attic) };
    private readonly SoftPicture haze = new("Haze", new RectTransform().Fill());
    private readonly FadeGroup hazeFade = new() { Alpha = 0 };
    private readonly Button cat = new();
    private readonly FadeGroup heroineGroup = new(), fliesGroup = new();
    private HomePlace place = null!;

    public HomeRoom(string name) : base(name, At(0, 0, Screen.Width, Screen.Height))
    {
        Add(new SceneObject("Walls", new RectTransform().Fill()) { walls });
        haze.Add(hazeFade);
        haze.Item.Active = false;
        Add(haze);
        Add(new SceneObject("Visit", Pinned(Alignment.LowerCenter, -15, 412, 400, 960)) { new Hitbox(), Visit, new TouchFeel { Sound = "kiss" } });
        Visit.Clicked.Add(Wave);
        cat.Clicked.Add(() => walls.Touch(place.Cat!.Value));
        Add(new SceneObject("Cat", new RectTransform { Anchor = new(0, 1), Size = new(210, 180) }) { new Hitbox(), cat, new TouchFeel { Sound = "purr" } });
        Add(Heroine);
        Flies = Flies.AddTo(Item, Heroine.Rect.AnchoredPosition.X, HeadHeight);
        Flies.Owner.Active = false;
        Heroine.Add(heroineGroup);
        Flies.Owner.Add(fliesGroup);
        Show(walls.Picture);
    }

    /// <summary>The picture of the place.</summary>
    public Sprite Place => walls.Picture;

    /// <summary>How far the room is out of focus behind her, from 0 to 1.</summary>
    public float Haze
    {
        get => hazeFade.Alpha;
        set
        {
            if (value > 0 && !haze.Item.Active) haze.Show(walls.Picture, 0.5f, 1);
            hazeFade.Alpha = value;
            haze.Item.Active = value > 0;
        }
    }

    public Heroine Heroine { get; } = new("Heroine", Pinned(Alignment.LowerCenter, -15, 412, 660, 990))
    {
        Figure = { Clothes = { "dress-party", "hair-long", "shoes-heels" } },
    };

    /// <summary>Pressed when the player touches the heroine.</summary>
    public Button Visit { get; } = new();
    public Flies Flies { get; }

    /// <summary>She and her flies, who are no part of the place.</summary>
    public IReadOnlyList<FadeGroup> Guests => [heroineGroup, fliesGroup];

    /// <summary>Goes where the chapter plays.</summary>
    public void Show(ChapterView chapter) => Show(chapter.backgroundImage ?? Resources.Picture(HomePlace.Attic));

    /// <summary>Something at her back, in the middle of her.</summary>
    public void AddBehindHeroine(SceneObject thing)
    {
        thing.Transform.LocalPosition = (Vector3)Portrait.Standing;
        Item.Add(thing);
        thing.Transform.SiblingIndex = Heroine.Rect.SiblingIndex;
    }

    private void Wave()
    {
        if (!Heroine.IsBusy) Heroine.Play("wave");
    }

    private void Show(Sprite picture)
    {
        place = HomePlace.Of(picture.Path);
        (walls.Picture, walls.Sways, walls.Shines, walls.Air) = (picture, place.Sways, place.Shines, place.Air);
        (Heroine.Light.Color, Heroine.Light.Reach) = (place.Light, place.LightReach);
        cat.Owner.Active = place.Cat is not null;
        if (place.Cat is { } lies) cat.Rect.AnchoredPosition = new(lies.X, -lies.Y);
    }
}
