using System.Globalization;

namespace Velvet.Tests;

/// <summary>Somebody touches a place where a price comes to lie: who goes on tapping means what was there before.</summary>
public sealed class UnreadTests : UiTest
{
    private const float X = 300, Y = 500;

    private readonly Dictionary<string, SceneObject> parts = [];
    private readonly SceneObject list = new("List", new RectTransform().Fill());
    private int bought;

    public UnreadTests() => Screen.Add(list);

    /// <summary>Numbers are seconds, "tap" touches the place, "tap 60" beside it. "opening" is a popup that begins to come. Everything else comes, or goes with a minus.</summary>
    [Theory]
    [InlineData("tap price 0.15 tap 0.15 tap 0.15 tap 0.15 tap 0.15 tap 0.15 tap 0.15 tap 0.15 tap 0.15 tap", 0)]
    [InlineData("tap price 0.35 tap 0.35 tap 0.35 tap 0.35 tap 0.35 tap", 0)]
    [InlineData("tap price 1 tap 1 tap", 0)]
    [InlineData("tap price 1.3 tap", 1)]
    // Who still taps after three times means it.
    [InlineData("tap price 0.8 tap 0.8 tap 0.8 tap", 1)]
    [InlineData("tap 5 price 0.8 tap", 0)]
    [InlineData("tap 5 price 0.8 tap 0.5 tap", 1)]
    [InlineData("price 1 tap 0.15 tap", 2)]
    // Beside the last touch is there, too.
    [InlineData("tap 60 price 0.5 tap", 0)]
    [InlineData("tap 120 price 0.5 tap", 1)]
    [InlineData("tap price 0.2 away 0.2 back 0.2 tap", 1)]
    [InlineData("tap away 0.2 back 0.2 price 0.2 tap", 0)]
    // What lay there is meant, however long it was covered; what has come since only if it was covered for a moment.
    [InlineData("price tap card 5 -card 0.2 tap", 2)]
    [InlineData("tap price 1.3 card 0.5 -card 0.2 tap", 1)]
    [InlineData("tap price 1.3 card 2 -card 0.2 tap", 0)]
    [InlineData("price tap card 2 tap 2 -card 0.2 tap", 2)]
    [InlineData("price tap card talk 0.2 tap -talk -card 0.2 tap", 1)]
    // Built anew it is the same; in the place of another one it is not.
    [InlineData("price tap -price price 0.2 tap", 2)]
    [InlineData("price tap -price other 0.2 tap", 1)]
    [InlineData("tap way 0.1 tap 0.1 tap", 2)]
    // What comes by itself surprises every finger, what was asked for only the same.
    [InlineData("opening price 0.6 tap", 0)]
    [InlineData("opening price 0.9 tap", 1)]
    [InlineData("opening way 0.6 tap", 1)]
    [InlineData("tap 120 opening price 0.5 tap", 1)]
    public void AButtonUnderTheFingerWaitsForAPause(string story, int answers)
    {
        var words = story.Split(' ');
        for (var i = 0; i < words.Length; i++)
        {
            var isPlace = words[i] == "tap" && i + 1 < words.Length && words[i + 1].Length > 1 && int.TryParse(words[i + 1], out _);
            if (words[i] == "tap") Click(X + (isPlace ? int.Parse(words[++i], CultureInfo.InvariantCulture) : 0), Y);
            else Do(words[i]);
        }
        Assert.Equal(answers, bought);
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
                    new Button { Clicked = { () => bought++ } },
                },
            },
        });
        Steps(2);
        Click(X, Y);
        Assert.Equal(0, bought);
        if (byPlayer) Pointer.Push(new(InputKind.Wheel, new(0, -1)));
        else content.AnchoredPosition += new Vector2(0, 120);
        Steps(10);
        Click(X, Y);
        Assert.Equal(answers, bought);
    }

    private void Do(string word)
    {
        if (float.TryParse(word, CultureInfo.InvariantCulture, out var seconds)) Steps((int)MathF.Round(seconds * 60));
        else if (word == "opening") HastyTouches.HoldBackFromNew();
        else if (word is "away" or "back") Move(word == "back" ? X : X + 300, Y);
        else if (word[0] == '-') World.Destroy(parts[word[1..]]);
        else list.Add(parts[word] = NewPart(word));
    }

    private SceneObject NewPart(string name)
    {
        SceneObject part = new(name, new RectTransform { Anchor = Vector2.Zero, AnchoredPosition = new(X, Y), Size = new(100, 100) }) { new Image() };
        if (name == "talk") PointerListener.Of(part).Pressed.Add(static _ => { });
        else if (name != "card") part.Add(new Button { Clicked = { () => bought++ } });
        if (name == "way") part.Add(new LeadsOn());
        return part;
    }
}
