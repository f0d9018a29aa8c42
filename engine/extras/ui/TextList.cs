namespace VelvetEngine;

/// <summary>Paragraphs one below the other in one label, the newest last. In a <see cref="ScrollView"/> it stays at its end.</summary>
public sealed class TextList : Component
{
    private readonly Queue<string> paragraphs = new();

    public Label? Label { get; set; }

    /// <summary>Older paragraphs are dropped.</summary>
    public int MostParagraphs { get; set; } = 50;

    public void Add(string text)
    {
        paragraphs.Enqueue(text);
        while (paragraphs.Count > MostParagraphs) paragraphs.Dequeue();
        Show();
    }

    public void Clear()
    {
        paragraphs.Clear();
        Show();
    }

    private void Show()
    {
        if (Label == null) return;
        Label.Text = string.Join('\n', paragraphs);
        if (GetAbove<ScrollView>() is not { } scroll) return;
        Layouts.Update();
        scroll.Position = scroll.Position.WithY(0);
    }
}
