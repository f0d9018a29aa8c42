using static VelvetEngine.RectTransform;

namespace Velvet.Tutorials;

/// <summary>The name of whoever explains, on the upper edge of the card with the words.</summary>
public sealed class SpeakerTag : Part
{
    private readonly Caption name = new("Name", new TextLook(true, 52, Color.White) { Lip = 5 }.On(Tint.Pink), new RectTransform().Fill(18, 8, 18, 12));

    public SpeakerTag() : base("Name tag", Pinned(Alignment.UpperCenter, 24, 50, 224, 96)) => Add(new Panel("Ribbon", "kit/ribbon", new RectTransform().Fill()) { name });

    public TextKey Key { set => name.Key = value; }
}
