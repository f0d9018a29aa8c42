/*
 * Plays the opening of a dead umbrella as a chain of timed steps. Start in the other part sets
 * viewCount, and Update there calls GoOnShowing each time, whose result keeps the command alive
 * until the last step is over.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>How an umbrella opens.</summary>
public sealed partial class ElimUmbrellaCmd
{
    private readonly Element? view = GridView?.GetElement(element);
    /// <summary>
    /// Seconds to the next step; below 0 nothing is due, as for an umbrella that still lacks
    /// colours.
    /// </summary>
    private float viewCount = -1;
    private int viewStep;

    /// <summary>Whether something is still to come.</summary>
    private bool GoOnShowing(float deltaTime)
    {
        if (viewCount < 0) return false;
        viewCount -= deltaTime;
        if (viewCount >= 0) return true;
        switch (++viewStep)
        {
            case 1:
                Rise();
                viewCount = ColorBombDelay;
                break;
            case 2:
                // The burst comes about 0.78 + 1.31 = 2.09 s after the start, together with the
                // first ring.
                Effects?.ShowEffectAndDestroy("Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_2", element.col + 0.5f, element.row + 0.5f, 0, 2);
                Sound?.PlayUmbrellaSound(SoundManager_N.UmbrellaSoundType.Explosion, 0.25f);
                viewCount = 0.15f;
                break;
            default:
                // viewCount is left negative here, so the next call returns false.
                if (targetIndex >= 0) view?.ShowCollectAnim(targetIndex);
                break;
        }
        return true;
    }

    private void Rise()
    {
        Sound?.PlayUmbrellaSound(SoundManager_N.UmbrellaSoundType.Celected);
        // The shine hangs in the first child, so a view without children gets none.
        if (view == null || view.Transform.ChildCount == 0) return;
        GridView?.SetBetweenItemTopAndEffect(view.Transform);
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Umbrella/Umbrella_eliminate") is not { } shine) return;
        shine.Transform.HangIn(view.Transform.GetChild(0));
        shine.Transform.LocalScale = Vector3.One;
    }
}
