/*
 * Hands the view of a leaving piece over to the effects layer and ends at the first Update. The
 * rest runs as actions on the view itself: after TimeToShow, Fly sends it to its goal, with a
 * trail if the prefab loads. Without a view or effects only the sound is played.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A piece leaves the board through an exit and flies to its goal. The board does not wait for it.</summary>
public sealed class ExitElementCmd(ElementModel element, int targetIndex) : BaseCommand
{
    private const float TimeToShow = 0.5f;

    /// <summary>
    /// Looked up when the command is created, so Start does not depend on the grid still finding
    /// the element.
    /// </summary>
    private readonly Element? view = GridView?.GetElement(element);

    public override void Start()
    {
        Sound?.MusicExit();
        if (view == null || Effects is not { } effects) return;
        view.ShowStillAnim();
        // From here on the grid no longer maps the view, which changes its parent next and lives
        // on after the command.
        GridView?.RemoveFromMap(view);
        view.Transform.SetParent(effects.uiEffectsHolder, true);
        view.Transform.LocalPosition = view.Transform.LocalPosition.WithZ(0);
        view.ShowAnim("show", false);
        view.RunActions(new JxDelayTime(TimeToShow), new JxCallFunc(() => Fly(effects, view)));
    }

    public override void Update(float deltaTime) => Done();

    public override string ToString() => "ExitElementCmd";

    private void Fly(EffectController effects, Element view)
    {
        if (AssetUtility.InstantiatePrefab("Effects/Particle/target/Chandelier_Flying") is { } trail)
        {
            // The trail takes its place from the view, so it is hung up before the view sets off.
            trail.Transform.HangIn(effects.uiEffectsHolder, view.Transform.LocalPosition.WithZ(0));
            effects.ExitElementFlyToTargetByCurve(trail, targetIndex, 0.5f, false);
        }
        effects.ExitElementFlyToTargetByCurve(view.Owner, targetIndex, 0, true);
    }
}
