using Velvet.People;

namespace Velvet.HomeMap;

/// <summary>The portrait of somebody in a frame, down to the shoulders.</summary>
public sealed class PersonPicture : Part
{
    private const float Width = 640, Height = 760;

    /// <summary>How much wider the portrait is than its frame, so that the face fills it.</summary>
    private const float Zoom = 1.5f;

    /// <summary>Whoever wears much on the head is moved up, in parts of the portrait.</summary>
    private static readonly Dictionary<string, float> Raised = new() { ["oma-pia"] = 0.2f };

    private SceneObject? shown;

    public PersonPicture(string name, RectTransform place) : base(name, place) => Add(new ClipArea());

    /// <summary>Shows somebody, or only that there is somebody.</summary>
    public void Show(MapCast who, bool isKnown)
    {
        if (shown is not null) World.Destroy(shown);
        var size = Rect.Width * Zoom / Width;
        var person = Cast.New(who.Portrait, RectTransform.At(0, 0, Width, Height));
        person.IsListening = !isKnown;
        shown = new("Person", new RectTransform
        {
            Anchor = new(0.5f, 1),
            Pivot = new(0.5f, 1),
            Size = new(Width, Height),
            LocalScale = new(size, size, 1),
            AnchoredPosition = new(0, Raised.GetValueOrDefault(who.Portrait) * Height * size),
        })
        {
            person,
        };
        Add(shown);
    }
}
