using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>How an umbrella opens.</summary>
public sealed partial class ElimUmbrellaCmd
{
    private readonly Element? _view = GridView?.GetElement(element);
    private float _viewCount = -1;
    private int _viewStep;

    /// <summary>Whether something is still to come.</summary>
    private bool GoOnShowing(float deltaTime)
    {
        if (_viewCount < 0) return false;
        _viewCount -= deltaTime;
        if (_viewCount >= 0) return true;
        switch (++_viewStep)
        {
            case 1:
                Rise();
                _viewCount = COLOR_BOMB_DELAY;
                break;
            case 2:
                Effects?.ShowEffectAndDestroy("Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_2", element.col + 0.5f, element.row + 0.5f, 0, 2);
                Sound?.PlayUmbrellaSound(SoundManager_N.UmbrellaSoundType.Explosion, 0.25f);
                _viewCount = 0.15f;
                break;
            default:
                if (targetIndex >= 0) _view?.ShowCollectAnim(targetIndex);
                break;
        }
        return true;
    }

    private void Rise()
    {
        Sound?.PlayUmbrellaSound(SoundManager_N.UmbrellaSoundType.Celected);
        if (_view == null || _view.Transform.ChildCount == 0) return;
        GridView?.SetBetweenItemTopAndEffect(_view.Transform);
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Umbrella/Umbrella_eliminate") is not { } shine) return;
        shine.Transform.SetParent(_view.Transform.GetChild(0), false);
        shine.Transform.LocalPosition = Vector3.Zero;
        shine.Transform.LocalScale = Vector3.One;
    }
}
