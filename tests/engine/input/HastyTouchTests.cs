/*
 * Checks how touches and keys are held back after something new has come under the finger. Each
 * test starts with three buttons, of which Cover lies over Below and removes itself when clicked,
 * while Beside stands apart. The counters tell which clicks got through, and Pointer.Pressed tells
 * the same for keys.
 */
namespace Velvet.Tests;

public sealed class HastyTouchTests : UiTest
{
    /// <summary>
    /// Counted in steps of a sixtieth of a second: 0.15 and about 0.42 seconds.
    /// </summary>
    private const int Moment = 9, Glance = 25;

    private int opened, bought;

    /// <summary>What is touched first goes, and uncovers something else.</summary>
    public HastyTouchTests()
    {
        AddButton("Below", 300, () => bought++);
        AddButton("Beside", 700, () => bought++);
        AddButton("Cover", 300, () =>
        {
            opened++;
            HastyTouches.HoldBack();
            World.Destroy(World.Find("Cover"));
        });
    }

    [Theory]
    [InlineData(340, Moment, false)]
    [InlineData(340, Glance, true)]
    [InlineData(700, Moment, true)]
    public void ASecondTouchOfTheSamePlaceWaitsForASecondLook(float x, int later, bool reaches)
    {
        // This click opens Cover. The next one at 340 is still within 50 of its middle and meets
        // Below, while 700 meets Beside.
        Click(300, 500);
        Steps(later);
        Click(x, 500);
        Assert.Equal((1, reaches ? 1 : 0), (opened, bought));
    }

    [Fact]
    public void WhatComesByItselfKeepsEveryFingerBack()
    {
        // No touch came before this, so there is no place to spare: even Beside has to wait.
        HastyTouches.HoldBack();
        Steps(Moment);
        Click(700, 500);
        Press(Key.Escape);
        Assert.Equal((0, false), (bought, Pointer.Pressed(Key.Escape)));
        Steps(Glance);
        Click(700, 500);
        Press(Key.Escape);
        Assert.Equal((1, true), (bought, Pointer.Pressed(Key.Escape)));
    }

    [Fact]
    public void TheSameKeyWaitsTooAndAnotherDoesNot()
    {
        Press(Key.Escape);
        HastyTouches.HoldBack();
        Steps(Moment);
        Press(Key.Escape);
        Assert.False(Pointer.Pressed(Key.Escape));
        Press(Key.Enter);
        Assert.True(Pointer.Pressed(Key.Enter));
    }

    [Fact]
    public void WhoStillPressesKeysHasNotLookedUpYet()
    {
        HastyTouches.Surprise();
        // The key comes 40 steps after the surprise, and 40 steps later it still lasts, so the key
        // has started the wait anew. Another 20 steps end it.
        Steps(40);
        Press(Key.Escape);
        Steps(40);
        Assert.True(HastyTouches.IsSurprise);
        Steps(20);
        Assert.False(HastyTouches.IsSurprise);
    }

    private SceneObject AddButton(string name, float x, Action clicked)
    {
        var button = Box(name, x, 500, 100, 100);
        button.Add(new Button { Clicked = { clicked } });
        return button;
    }

    private static void Press(Key key)
    {
        // A key counts as pressed in the step that takes it, so callers ask before they step on.
        Pointer.Push(new(InputKind.Key, Key: key));
        Steps(1);
    }
}
