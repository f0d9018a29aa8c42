/*
 * Hides both words above their places, then drops them letter by letter, the second word starting
 * 0.3 seconds after the first.
 */
using System.Collections;

namespace Velvet.Extras;

/// <summary>Two words whose letters drop in from above, the second a little later.</summary>
public sealed class LevelCompleteEffectController : LetterBanner
{
    private const float Height = 1.5f;

    public Transform[] levelCharacters = [];
    public Transform[] completeCharacters = [];

    public override void Play()
    {
        // An older routine still waiting would drop the second word once more, below its place.
        StopAllRoutines();
        foreach (var letter in levelCharacters) Hide(letter, Height);
        foreach (var letter in completeCharacters) Hide(letter, Height);
        StartRoutine(Drop());
    }

    private IEnumerator Drop()
    {
        Drop(levelCharacters);
        yield return Wait.Seconds(0.3f);
        Drop(completeCharacters);
    }

    private void Drop(Transform[] word)
    {
        // Letter i starts i * 0.075 seconds late: the fourth waits 0.225 and lands at 0.875.
        for (var i = 0; i < word.Length; i++) Show(word[i], Height, 0.65f, i * 0.075f, i * 0.075f);
    }
}
