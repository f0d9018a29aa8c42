using System;
using System.Collections.Generic;
using System.Linq;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A row of names to choose from, which can be pulled sideways.</summary>
internal sealed class Choices : Component
{
    private const float Height = 92;

    private readonly List<(string Name, Image Face, PictureLook Look, Label Text)> chips = [];
    private readonly HashSet<string> chosen = [];
    private RectTransform row = null!;

    /// <summary>One name of each group can be chosen; all belong to one unless told.</summary>
    public Func<string, string> GroupOf { get; init; } = static _ => "";

    /// <summary>Another click on a chosen name leaves its group without one.</summary>
    public bool CanBeNone { get; init; }
    public Action<string>? Chose { get; set; }

    /// <summary>The chosen names in the order of the row.</summary>
    public IEnumerable<string> Chosen
    {
        get
        {
            foreach (var chip in chips) if (chosen.Contains(chip.Name)) yield return chip.Name;
        }
    }

    public static SceneObject New(RectTransform place, Choices choices)
    {
        var row = new RectTransform { AnchorMin = new(0, 0), AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = new(100, 0) };
        choices.row = row;
        return new("Choices", place)
        {
            new TouchArea(),
            new ClipArea(),
            new ScrollView { Content = row, Across = true, Down = false },
            choices,
            new SceneObject("Row", row) { new Row { Spacing = 14, Padding = new(14, 0, 14, 0), Align = Alignment.MiddleLeft }, new FitContent { Height = false } },
        };
    }

    /// <summary>Shows other names, and chooses the first of each group.</summary>
    public void Fill(IReadOnlyCollection<string> names)
    {
        foreach (var child in row.Children) World.Destroy(child.Owner);
        chips.Clear();
        chosen.Clear();
        foreach (var name in names) Add(name);
        row.AnchoredPosition = Vector2.Zero;
        foreach (var name in names.DistinctBy(GroupOf)) Choose(name);
    }

    private void Choose(string name)
    {
        var leaves = CanBeNone && chosen.Contains(name);
        chosen.RemoveWhere(other => GroupOf(other) == GroupOf(name));
        if (!leaves) chosen.Add(name);
        foreach (var chip in chips) Show(chip.Face, chip.Look, chip.Text, chosen.Contains(chip.Name));
        Chose?.Invoke(name);
    }

    private void Add(string name)
    {
        var text = new Label { Text = name, Size = 36, Wraps = false };
        var face = new Image();
        var look = new PictureLook { Target = face };
        var chip = new SceneObject(name, new RectTransform { Size = new(100, Height) }) { face, new Button { Looks = { look }, Clicked = { () => Choose(name) } } };
        chip.Add(new SceneObject("Text", new RectTransform().Fill()) { text });
        chip.Transform.SetParent(row, keepWorld: false);
        ((RectTransform)chip.Transform).Width = MathF.Max(Height, text.PreferredWidth + 60);
        Show(face, look, text, false);
        chips.Add((name, face, look, text));
    }

    private static void Show(Image face, PictureLook look, Label text, bool isOn)
    {
        var picture = isOn ? "kit/small-button-pink" : "kit/small-button-cream";
        (look.Normal, look.Pressed) = (Resources.Picture(picture), Resources.Picture(picture + "-pressed"));
        face.Sprite = look.Normal;
        text.Color = isOn ? Color.White : Color.Hex("8A3F78");
    }
}
