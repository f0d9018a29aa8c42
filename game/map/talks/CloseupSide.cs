using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>One of the two who talk, seen down to the waist, with what is said there.</summary>
public sealed class CloseupSide(SceneObject people, int side)
{
    private const float ComeTime = 0.3f, GoTime = 0.2f;
    private const float SlideWay = 90;

    /// <summary>Where they end, below the upper edge of the bubble.</summary>
    private const float Floor = -570;

    /// <summary>Her hair stays above the bubble, however long it is.</summary>
    private const float HeroineSize = 0.92f;

    private StoryPerson? person;

    /// <summary>Who stands there; empty for nobody.</summary>
    public string Character { get; private set; } = "";
    public CloseupBubble Bubble { get; } = new(side);

    private float Middle => side * 262;

    /// <summary>Lets somebody stand there in a mood. Whoever stood there before makes room.</summary>
    public void Show(string character, string mood, bool speaks)
    {
        if (character != Character) Bring(character);
        if (person is not { } shown) return;
        if (shown.Mood != mood) shown.Mood = mood;
        (shown.IsListening, shown.IsTalking) = (!speaks, speaks);
    }

    public void StopTalking()
    {
        if (person is { } shown) shown.IsTalking = false;
    }

    public void Leave()
    {
        Character = "";
        if (person is not { } leaving) return;
        person = null;
        Tween.Fade(leaving.Item.GetOrAdd<FadeGroup>(), 0, GoTime);
        Tween.MoveAnchoredX(leaving.Rect, Middle + side * SlideWay, GoTime).Ease(Ease.InQuad).Then(() => World.Destroy(leaving.Item));
    }

    private void Bring(string character)
    {
        Leave();
        Character = character;
        // The player talks from here too, but is never seen.
        if (MapCast.Of(character) is not { } cast) return;
        var size = new Vector2(640, 760) * (cast.Portrait == "nerys" ? HeroineSize : 1);
        person = Cast.New(cast.Portrait, At(Middle + side * SlideWay, Floor + size.Y / 2, size.X, size.Y));
        var group = new FadeGroup { Alpha = 0 };
        person.Add(group);
        people.Add(person);
        Tween.Fade(group, 1, ComeTime);
        Tween.MoveAnchoredX(person.Rect, Middle, ComeTime).Ease(Ease.OutBack);
    }
}
