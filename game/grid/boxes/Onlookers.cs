/*
 * Stacks a light and a clipped window with two figures into one part, where Mood sets both faces
 * alike and Greet lets each figure rise into its place through ComeUp.
 */
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>The two friends look over the upper edge of a card: <c>window.Above.Add(new Onlookers())</c>.</summary>
public sealed class Onlookers : Part
{
    private const float Rise = 260, RiseTime = 0.45f, Lag = 0.08f;

    private readonly StoryPerson heroine = new("Heroine", Standing(-206, 420, 620)) { Figure = { IsNerys = true } };
    private readonly StoryPerson friend = new("Kaya", Standing(190, 372, 558));

    public Onlookers() : base("Onlookers", new() { Pivot = new(0.5f, 0), Size = new(1080, 700) })
    {
        Add(new Aura("Light", 0, 240));
        Add(new SceneObject("Window", new RectTransform().Fill()) { new ClipArea(), heroine, friend });
    }

    /// <summary>"neutral", "happy", "surprised" or "sad".</summary>
    public string Mood
    {
        set => (heroine.Mood, friend.Mood) = (value, value);
    }

    /// <summary>They come up a moment after the card.</summary>
    public void Greet()
    {
        ComeUp(heroine.Rect, Lag);
        ComeUp(friend.Rect, 2 * Lag);
    }

    /// <summary>
    /// The place to end at is read from the person before it is lowered, so the person must stand
    /// at rest when this is called. It drops 260 units at once and arrives after delay and rise:
    /// 0.53 seconds for the heroine, 0.61 for the friend.
    /// </summary>
    private static void ComeUp(RectTransform person, float delay)
    {
        var place = person.AnchoredPosition;
        person.AnchoredPosition = place - new Vector2(0, Rise);
        Tween.MoveAnchored(person, place, RiseTime).Ease(Ease.OutBack).Delay(delay);
    }

    private static RectTransform Standing(float x, float width, float height) => Pinned(Alignment.LowerCenter, x, -46, width, height);
}
