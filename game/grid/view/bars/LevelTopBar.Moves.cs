using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Moves that go and come.</summary>
public sealed partial class LevelTopBar
{
    private const float ArrivalTime = 1.2f;

    private float movesArrived = -ArrivalTime;

    public void OnMovesViewUpdated(int left) => movesPanel.SetMoves(left);

    /// <summary>Moves have arrived and are counted up.</summary>
    public void OnMovesViewStartUpdated(int moves)
    {
        movesPanel.StartUpdateMovesAnim(moves);
        if (Clock.Now - movesArrived < ArrivalTime) return;
        movesArrived = Clock.Now;
        EffectController.current?.ShowOver("Effects/Particle/number/arrived_number", movesPanel.Transform, ArrivalTime);
    }

    /// <summary>"+5" flies from a place of the world to the counter.</summary>
    public void PlayAdd5Animation(Vector3 position)
    {
        const float FlyTime = 0.8f;
        if (EffectController.current is not { } effects || AssetUtility.InstantiatePrefab("Effects/Particle/number/fly_number") is not { } number)
        {
            OnMovesViewStartUpdated(Level.moves);
            return;
        }
        var place = number.Transform;
        place.SetParent(effects.uiEffectsHolder, keepWorld: false);
        place.Position = position.WithZ(effects.uiEffectsHolder.Position.Z);
        var way = GetMovesPanelPos() - place.Position;
        AnimCurveManager.current?.CurveFlyTo(new(number, way.X, way.Y, 1, 1, FlyTime), "Plus5FlyCurve");
        AssetUtility.PoolDestroy(number, 1.4f);
        Owner.RunActions(new JxDelayTime(FlyTime), new JxCallFunc(() => OnMovesViewStartUpdated(Level.moves)));
    }
}
