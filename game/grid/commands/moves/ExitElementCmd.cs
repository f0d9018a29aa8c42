using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A piece leaves the board through an exit and flies to its goal. The board does not wait for it.</summary>
public sealed class ExitElementCmd(ElementModel element, int targetIndex) : BaseCommand
{
    private const float TimeToShow = 0.5f;

    private readonly Element? _view = GridView?.GetElement(element);

    public override void Start()
    {
        Sound?.MusicExit();
        if (_view == null || Effects is not { } effects) return;
        _view.ShowStillAnim();
        GridView?.RemoveFromMap(_view);
        _view.Transform.SetParent(effects.uiEffectsHolder, true);
        _view.Transform.LocalPosition = _view.Transform.LocalPosition.WithZ(0);
        _view.ShowAnim("show", false);
        _view.RunActions(new JxDelayTime(TimeToShow), new JxCallFunc(() => Fly(effects, _view)));
    }

    public override void Update(float deltaTime) => Done();

    public override string ToString() => "ExitElementCmd";

    private void Fly(EffectController effects, Element view)
    {
        if (AssetUtility.InstantiatePrefab("Effects/Particle/target/Chandelier_Flying") is { } trail)
        {
            trail.Transform.SetParent(effects.uiEffectsHolder, false);
            trail.Transform.LocalPosition = view.Transform.LocalPosition.WithZ(0);
            effects.ExitElementFlyToTargetByCurve(trail, targetIndex, 0.5f, false);
        }
        effects.ExitElementFlyToTargetByCurve(view.Owner, targetIndex, 0, true);
    }
}
