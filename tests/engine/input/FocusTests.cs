namespace Velvet.Tests;

/// <summary>Opens a window, so it needs a screen.</summary>
public sealed class FocusTests : WorldTest
{
    /// <summary>Another window that opens in the middle of a recorded press does not end it.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void OnlyThePlayersPressEndsWithTheFocus(bool hearsPlayer, bool staysDown)
    {
        using var window = new Window(new("Test") { Width = 108, Height = 192, HearsPlayer = hearsPlayer });
        Pointer.Push(new(InputKind.Down, new(100, 100)));
        Steps(2);
        window.Take(Sdl.WindowChange.FocusLost);
        Steps(2);
        Assert.Equal(staysDown, Pointer.IsDown);
    }
}
