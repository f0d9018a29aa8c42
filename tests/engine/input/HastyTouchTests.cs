namespace Velvet.Tests;

public sealed class HastyTouchTests : UiTest
{
    private const int Moment = 9, Glance = 25, Pause = 75;

    private int opened, bought;

    /// <summary>What is touched first goes, and uncovers something to buy.</summary>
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
    [InlineData(340, Pause, true)]
    [InlineData(700, Moment, true)]
    public void ASecondTouchOfTheSamePlaceWaitsForASecondLook(float x, int later, bool reaches)
    {
        Click(300, 500);
        Steps(later);
        Click(x, 500);
        Assert.Equal((1, reaches ? 1 : 0), (opened, bought));
    }

    [Fact]
    public void WhatComesByItselfKeepsEveryFingerBack()
    {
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
    public void OnePlaceCanWaitAlone()
    {
        HastyTouches.HoldBackFrom(new(600, 400, 200, 200), 1.5f);
        Steps(60);
        Click(700, 500);
        Click(300, 500);
        Assert.Equal((1, 0), (opened, bought));
        Steps(30);
        Click(700, 500);
        Assert.Equal(1, bought);
    }

    /// <summary>Something comes under the finger; 0 stands for a mouse that stayed.</summary>
    [Theory]
    [InlineData(300, 0, 60, false)]
    [InlineData(300, 0, 100, true)]
    [InlineData(300, 600, 30, true)]
    [InlineData(700, 0, 30, true)]
    public void WhatComesUnderTheFingerIsReadBeforeItAnswers(float x, float mouse, int later, bool reaches)
    {
        AddButton("Other", 300, static () => { });
        Click(300, 500);
        Steps(10);
        AddButton("Price", x, () => bought++);
        Steps(later - 1);
        if (mouse > 0) Pointer.Push(new(InputKind.Move, new(mouse, 500)));
        Steps(1);
        Click(x, 500);
        Assert.Equal(reaches ? 1 : 0, bought);
    }

    [Fact]
    public void WhatWasThereAnswersAgainAtOnce()
    {
        AddButton("Price", 700, () => bought++);
        Steps(5);
        Click(700, 500);
        Steps(5);
        Click(700, 500);
        Assert.Equal(2, bought);
    }

    private SceneObject AddButton(string name, float x, Action clicked)
    {
        var button = Box(name, x, 500, 100, 100);
        button.Add(new Button { Clicked = { clicked } });
        return button;
    }

    private static void Press(Key key)
    {
        Pointer.Push(new(InputKind.Key, Key: key));
        Steps(1);
    }
}
