/*
 * Plays the tap sound that PieceLooks gives for an element type; a null or empty name stays
 * silent.
 */
using Velvet.GridCore;

namespace Velvet.Ui;

/// <summary>What touched pieces sound like.</summary>
public sealed partial class SoundManager_N
{
    public void PlayTapOnElementSound(ElementType elementType)
    {
        if (PieceLooks.Of(elementType).TapSound is { Length: > 0 } sound) PlaySound(sound);
    }
}
