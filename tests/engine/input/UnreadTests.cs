using System.Globalization;

namespace Velvet.Tests;

/// <summary>Something comes to lie where somebody taps: who goes on tapping means what was there before.</summary>
public sealed class UnreadTests : UiTest
{
    private const float X = 300, Y = 500;

    private readonly Dictionary<string, SceneObject> parts = [];
    private readonly SceneObject list = new("List", new RectTransform().Fill());
    private int heard;

    public UnreadTests() => Screen.Add(list);

    /// <summary>
    /// Numbers are seconds. "tap" touches the place, "tap:60" beside it, and "tapping:2" does so five times a second for two seconds. "swipe" goes from one end of
    /// the button to the other. "opening" is a popup that begins to come, "board" lies below all, and "priced" gives the button a price. Everything else comes, or goes
    /// with a minus; "card", "talk" and "surprise" are no buttons.
    /// </summary>
    [Theory]
    [InlineData("tap button 1.1 tap", 0)]
    [InlineData("tap button 1.3 tap", 1)]
    [InlineData("tapping:3 button tapping:2", 0)]
    // Who still taps after that means it.
    [InlineData("tapping:3 button tapping:2.2", 1)]
    [InlineData("tap 5 button 0.8 tap", 0)]
    [InlineData("tap 5 button 0.8 tap 0.5 tap", 1)]
    [InlineData("button 1 tap 0.15 tap", 2)]
    // A price waits for a pause, however long that takes, and is not paid twice by habit.
    [InlineData("tap Costs 1.3 tap 0.3 tap", 2)]
    [InlineData("tapping:3 Costs tapping:9", 0)]
    [InlineData("tapping:3 Costs tapping:2 1.3 tap", 1)]
    [InlineData("Costs tap card 2 -card 0.2 tap", 1)]
    [InlineData("button tap priced 0.2 tap", 1)]
    [InlineData("tap 5 Costs 0.3 tap 0.3 tap", 0)]
    // Nor does a touch beside it mean it.
    [InlineData("tap Costs 0.5 tap:60 0.5 tap", 0)]
    [InlineData("tap:-110 0.1 opening Costs 0.7 tap:-110 0.7 tap:-110 0.7 tap:-45", 0)]
    // A cross does not wait for those who tap on.
    [InlineData("tapping:3 Closes tapping:1", 0)]
    [InlineData("tapping:3 Closes tapping:1.4", 1)]
    [InlineData("tap LeadsOn 0.1 tap 0.1 tap", 2)]
    // Beside the last touch is there, too.
    [InlineData("tap:60 button 0.5 tap", 0)]
    [InlineData("tap:120 button 0.5 tap", 1)]
    [InlineData("tap button 0.2 away 0.2 back 0.2 tap", 1)]
    [InlineData("tap away 0.2 back opening button 0.6 tap", 0)]
    // What lay there is meant, however long it was covered; what has come since only if it was covered for a moment.
    [InlineData("button tap card 5 -card 0.2 tap", 2)]
    [InlineData("tap button 1.3 card 0.5 -card 0.2 tap", 1)]
    [InlineData("tap button 1.3 card 2 -card 0.2 tap", 0)]
    [InlineData("button tap card 2 tap 2 -card 0.2 tap", 2)]
    [InlineData("button tap card talk 0.2 tap -talk -card 0.2 tap", 1)]
    // The next free gift is taken as the one before it, and a price is not.
    [InlineData("button tap LeadsOn 2 tap -LeadsOn 0.2 tap", 3)]
    [InlineData("Costs tap LeadsOn 2 tap -LeadsOn 0.2 tap", 2)]
    [InlineData("Costs tap LeadsOn 0.5 tap -LeadsOn 0.2 tap", 2)]
    // What comes by itself surprises every finger, what was asked for only the same.
    [InlineData("opening button 0.6 tap", 0)]
    [InlineData("opening button 0.9 tap", 1)]
    [InlineData("opening LeadsOn 0.6 tap", 1)]
    [InlineData("opening Costs 0.6 tap 0.6 tap", 0)]
    // Who plays on elsewhere makes no pause either.
    [InlineData("tap:200 0.2 opening Costs 1.1 tap", 0)]
    [InlineData("tap:200 0.2 opening Costs 1.3 tap", 1)]
    // After a pause he knows it, also if he touches something else first.
    [InlineData("opening Costs 2 tap:60 0.3 tap", 1)]
    // Who touches the board has seen that it is free, unless something was still on its way.
    [InlineData("opening board 0.9 tap:200 Costs 0.1 tap", 1)]
    [InlineData("opening board 0.5 tap:200 0.2 Costs 0.3 tap", 0)]
    // What passes over the board is new to him at every touch.
    [InlineData("balloon tap:200 0.5 tap 0.5 tap", 0)]
    [InlineData("balloon tap:200 0.5 tap 0.5 tap 0.5 tap", 1)]
    [InlineData("balloon tap:200 1.3 tap", 1)]
    // It may come in the very step of a touch.
    [InlineData("surprise 2 tap away 0.1 -surprise Costs back 0.9 tap", 0)]
    // Who taps on once a second makes no pause, though the first touch reaches nothing.
    [InlineData("tap opening Costs 0.3 tap 1 tap 1 tap", 0)]
    [InlineData("opening Costs 0.3 tap 1 tap 1 tap", 0)]
    [InlineData("tap 0.1 opening Costs 0.7 tap 0.7 tap 0.7 tap", 0)]
    // Who has come to it since then is heard with his third touch, once it could be seen.
    [InlineData("tap:200 0.2 opening Costs 0.45 tap 0.2 tap 0.2 tap", 0)]
    [InlineData("tap:200 0.2 opening Costs 0.7 tap 0.7 tap", 0)]
    [InlineData("tap:200 0.2 opening Costs 0.7 tap 0.7 tap 0.7 tap", 1)]
    [InlineData("tap:200 0.2 opening Costs 0.7 tap 0.5 tap:120 0.5 tap 0.5 tap:120 0.5 tap", 0)]
    // Who tapped about there before it came goes on doing so.
    [InlineData("tap:45 0.4 tap:-45 0.4 opening Costs 0.7 tap:45 0.5 tap:45 0.5 tap:45", 0)]
    // A swipe was meant for the board, there and where it ends.
    [InlineData("tap:200 0.2 opening Costs 0.7 swipe 0.5 tap:-45 0.5 tap:-45 0.5 tap:-45", 0)]
    [InlineData("tap:200 0.2 opening Costs 0.7 swipe 0.5 tap:45 0.5 tap:45 0.5 tap:45", 0)]
    [InlineData("tap:200 0.2 opening Costs 0.7 swipe 0.5 tap:-45 1.3 tap", 1)]
    [InlineData("tap:200 0.2 opening Costs 2 swipe 2 swipe", 0)]
    // Where he played longer ago tells nothing.
    [InlineData("tap 2.5 tap:200 0.2 opening Costs 0.7 tap 0.7 tap 0.7 tap", 0)]
    [InlineData("tap 3.2 tap:200 0.2 opening Costs 0.7 tap 0.7 tap 0.7 tap", 1)]
    [InlineData("tap 1.1 tap:200 1.1 tap:200 1.1 tap:200 0.2 opening Costs 0.7 tap 0.7 tap 0.7 tap", 1)]
    // He may come to it while it is still on its way.
    [InlineData("tap:200 0.2 opening 0.5 tap Costs 0.5 tap 0.5 tap 0.5 tap", 1)]
    [InlineData("opening Costs 0.3 tap 1.3 tap", 1)]
    // Who has closed what came goes to the next price as fast as he likes. Another button may be part of it.
    [InlineData("tap:200 0.2 opening Closes 0.9 tap away 0.1 back Costs 0.4 tap", 2)]
    [InlineData("tap:200 0.2 opening button 0.9 tap away 0.1 back Costs 0.4 tap", 1)]
    [InlineData("opening button 0.3 tap 0.6 tap", 1)]
    [InlineData("tap:120 opening button 0.5 tap", 1)]
    public void AButtonUnderTheFingerWaitsUntilItIsMeant(string story, int answers)
    {
        foreach (var word in story.Split(' ')) Do(word);
        Assert.Equal(answers, heard);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void WhatThePlayerHasScrolledThereAnswersAtOnce(bool byPlayer, int answers)
    {
        var content = new RectTransform { Anchor = new(0, 1), Pivot = new(0, 1), Size = new(600, 3000) };
        var view = new ScrollView { Content = content };
        Screen.Add(new SceneObject("View", new RectTransform { Anchor = Vector2.Zero, Pivot = Vector2.Zero, Size = new(600, 1000) })
        {
            new Hitbox(),
            view,
            new SceneObject("Content", content)
            {
                new SceneObject("Row", new RectTransform { Anchor = new(0, 1), AnchoredPosition = new(X, -620), Size = new(200, 100) })
                {
                    new Image(),
                    new Button { Clicked = { () => heard++ } },
                },
            },
        });
        Steps(2);
        Click(X, Y);
        Assert.Equal(0, heard);
        if (byPlayer) Pointer.Push(new(InputKind.Wheel, new(0, -1)));
        else content.AnchoredPosition += new Vector2(0, 120);
        Steps(10);
        Click(X, Y);
        Assert.Equal(answers, heard);
    }

    private void Do(string word)
    {
        var number = float.TryParse(word.Split(':')[^1], CultureInfo.InvariantCulture, out var found) ? found : 0;
        if (char.IsDigit(word[0])) Steps((int)MathF.Round(number * 60));
        else if (word.StartsWith("tapping", StringComparison.Ordinal)) Tap((int)MathF.Round(number * 5));
        else if (word.StartsWith("tap", StringComparison.Ordinal)) Click(X + number, Y);
        else if (word == "swipe") Swipe();
        else if (word == "opening") HastyTouches.HoldBackFromNew();
        else if (word == "board") _ = new SceneObject("Board") { new BoxCollider { Size = new(20, 20) } };
        else if (word == "priced") parts["button"].Name = "Costs";
        else if (word is "away" or "back") Move(word == "back" ? X : X + 300, Y);
        else if (word[0] == '-') World.Destroy(parts[word[1..]]);
        else list.Add(parts[word] = NewPart(word));
    }

    private static void Swipe()
    {
        Down(X - 45, Y);
        Up(X + 45, Y);
    }

    private static void Tap(int times)
    {
        for (var tap = 0; tap < times; tap++)
        {
            Steps(10);
            Click(X, Y);
        }
    }

    private SceneObject NewPart(string name)
    {
        SceneObject part = new(name == "balloon" ? "Costs" : name, new RectTransform { Anchor = Vector2.Zero, AnchoredPosition = new(X, Y), Size = new(100, 100) }) { new Image() };
        if (name == "talk") PointerListener.Of(part).Pressed.Add(static _ => { });
        else if (name == "surprise") PointerListener.Of(part).Pressed.Add(static _ => HastyTouches.Surprise());
        else if (name == "balloon") part.Add(new TapButton { Clicked = { () => heard++ } });
        else if (name != "card") part.Add(new Button { Clicked = { () => heard++ } });
        return part;
    }
}
