namespace Velvet.Desktop.Gallery;

/// <summary>A row of names to choose from, which can be pulled sideways.</summary>
internal sealed class Choices : Part
{
    private const float Height = 92;
    private const float Margin = 40;

    private static readonly TextLook Words = TextLook.Words with { Size = 36 };

    private readonly ScrollList row = new("Row", new RectTransform().Fill(), spacing: 14, across: true);
    private readonly List<PushButton> buttons = [];
    private readonly HashSet<string> chosen = [];

    public Choices(string name, RectTransform place) : base(name, place) => Add(row);

    /// <summary>How large they are; larger ones leave room for fewer.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>One name of each group can be chosen; all belong to one unless told.</summary>
    public Func<string, string> GroupOf { get; init; } = static _ => "";

    /// <summary>Another click on a chosen name leaves its group without one.</summary>
    public bool CanBeNone { get; init; }

    /// <summary>Told of each name that is chosen or let go.</summary>
    public Handlers<string> Changed { get; } = [];

    /// <summary>The chosen names in the order of the row.</summary>
    public IEnumerable<string> Chosen => buttons.Select(static button => button.Text).Where(chosen.Contains);

    /// <summary>Shows other names, and chooses the first of each group.</summary>
    public void Fill(IReadOnlyCollection<string> names)
    {
        foreach (var button in buttons) World.Destroy(button.Item);
        buttons.Clear();
        chosen.Clear();
        foreach (var name in names) AddButton(name);
        row.View.Content!.AnchoredPosition = Vector2.Zero;
        foreach (var name in names.DistinctBy(GroupOf)) Choose(name);
    }

    private void AddButton(string name)
    {
        var height = Height * Scale;
        var button = new PushButton(name, LookOf(isChosen: false), new RectTransform { Size = new(height, height) }) { Text = name, Clicked = { () => Choose(name) } };
        button.Rect.Width = MathF.Max(height, button.Label.PreferredWidth * 1.2f + Margin);
        row.Add(button);
        buttons.Add(button);
    }

    private void Choose(string name)
    {
        var leaves = CanBeNone && chosen.Contains(name);
        chosen.RemoveWhere(other => GroupOf(other) == GroupOf(name));
        if (!leaves) chosen.Add(name);
        foreach (var button in buttons) button.Look = LookOf(chosen.Contains(button.Text));
        Changed.Call(name);
    }

    private ButtonLook LookOf(bool isChosen) =>
        ButtonLook.Small(isChosen ? Tint.Pink : Tint.Cream) with { Text = Words with { Size = Words.Size * Scale, Color = isChosen ? Color.White : Words.Color } };
}
