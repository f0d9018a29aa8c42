namespace Velvet.Extras;

/// <summary>A word whose letters rise from below, the middle ones first.</summary>
public sealed class WellDoneEffectController : LetterBanner
{
    public Transform[] characters = [];

    public override void Play()
    {
        for (var i = 0; i < characters.Length; i++)
        {
            var fromMiddle = Math.Abs(i - characters.Length / 2) * 0.1f;
            var height = -3 - 0.4f * fromMiddle;
            Hide(characters[i], height);
            Show(characters[i], height, 1, 0.2f * fromMiddle, 0.8f * fromMiddle);
        }
    }
}
