using Velvet.BoardCore;

namespace gemRound;

/// <summary>A page of a lesson: a pair of cells to swap, or a part of the screen to know or to press.</summary>
public sealed class TutorialInfo(int stage, int page, [NamesText] string text)
{
    public int m_Stage => stage;
    public int m_Page => page;
    [NamesText] public string Text => text;

    /// <summary>The cells that stay visible.</summary>
    public List<BoardInfo> List_MaskBoard { get; } = [];

    /// <summary>The colours of the next pieces that fall in.</summary>
    public List<ColorType> List_Seed { get; init; } = [];

    /// <summary>What is shown when it is not about cells.</summary>
    public Func<RectTransform>? Target { get; init; }

    /// <summary>A button that the player is to press.</summary>
    public Func<Handlers>? Pressed { get; init; }

    /// <summary>One cell to touch, which is only known when the page is due.</summary>
    public TutorialInfo Touch()
    {
        List_MaskBoard.Add(new() { touch = true });
        return this;
    }

    /// <summary>Two neighbours to swap, by column and row, and the ends of the match that they make.</summary>
    public TutorialInfo Swap(Vector2 from, Vector2 to, params Vector2[] others)
    {
        List_MaskBoard.Add(new() { coordinate = from, touch = true });
        List_MaskBoard.Add(new() { coordinate = to, touch = true });
        foreach (var other in others) List_MaskBoard.Add(new() { coordinate = other });
        return this;
    }
}
