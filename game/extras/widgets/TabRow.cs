/*
 * Builds a button with a caption for each name and keeps the index of the chosen one. A click goes
 * through Choose, which renews the pictures by Show and only then calls Changed. The constructor
 * calls Show itself, so the first tab looks chosen from the start without a call of Changed.
 */
namespace Velvet.Extras;

/// <summary>Names side by side, one of them chosen.</summary>
public sealed class TabRow : Part
{
    private const float Spacing = 12;

    private readonly List<PictureLook> faces = [];

    /// <summary>The names are keys of texts.</summary>
    public TabRow(string name, RectTransform place, [NamesText] params string[] names) : base(name, place)
    {
        // Goes up from 0 because NewTab appends a face and then reads it back as faces[number].
        for (var i = 0; i < names.Length; i++) Add(NewTab(i, names));
        Show();
    }

    /// <summary>The number of the chosen tab.</summary>
    public int Chosen { get; private set; }

    public Handlers<int> Changed { get; } = [];

    public void Choose(int number)
    {
        if (number == Chosen) return;
        Chosen = number;
        Show();
        Changed.Call(number);
    }

    private SceneObject NewTab(int number, [NamesText] string[] names)
    {
        var image = new Image();
        faces.Add(new() { Target = image });
        // Of 4 names, number 1 is anchored from 0.25 to 0.5; the float operands keep the division
        // from being cut to 0.
        var place = new RectTransform
        {
            AnchorMin = new((float)number / names.Length, 0),
            AnchorMax = new((number + 1f) / names.Length, 1),
            SizeDelta = new(-Spacing, 0),
        };
        return new(names[number], place)
        {
            image,
            new Button { Looks = { faces[number] }, Clicked = { () => Choose(number) } },
            new TouchFeel { Sound = "tab" },
            new Caption("Name", new TextLook(false, 40, Color.White), new RectTransform().Fill(20, 4, 20, 4)) { Key = names[number] },
        };
    }

    private void Show()
    {
        for (var i = 0; i < faces.Count; i++) faces[i].Target!.Sprite = faces[i].Normal = Resources.Picture(i == Chosen ? "kit/tab-on" : "kit/tab");
    }
}
