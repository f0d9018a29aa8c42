using System.Globalization;
using Velvet.ChipCore;

namespace Velvet.Developer;

/// <summary>The number of a level as it is typed.</summary>
public sealed class LevelInputField : Component
{
    public required InputField levelText { get; init; }

    /// <summary>The level, with a click to say that there is one; none for anything else.</summary>
    public int? LoadLevel()
    {
        if (!int.TryParse(levelText.Text, CultureInfo.InvariantCulture, out var level) || level < 1 || level > Match3GameMainTest.LevelCount) return null;
        SoundSFX.Play(SFXIndex.ButtonClick, loop: false, delay: 0);
        return level;
    }
}
