/*
 * Sets or counts up the moves on the counter, and lets extra moves fly there first; the count then
 * starts when the number lands.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Moves that go and come.</summary>
public sealed partial class LevelTopBar
{
    private const float ArrivalTime = 1.2f;

    /// <summary>
    /// Begins one ArrivalTime back, so that an arrival at time 0 already gets its effect.
    /// </summary>
    private float movesArrived = -ArrivalTime;

    public void OnMovesViewUpdated(int left) => movesPanel.SetMoves(left);

    /// <summary>Moves have arrived and are counted up.</summary>
    public void OnMovesViewStartUpdated(int moves)
    {
        movesPanel.StartUpdateMovesAnim(moves);
        // Arrivals within 1.2 seconds of the last effect are still counted, but share that effect.
        if (Clock.Now - movesArrived < ArrivalTime) return;
        movesArrived = Clock.Now;
        EffectController.current?.ShowOver("Effects/Particle/number/arrived_number", movesPanel.Rect, ArrivalTime);
    }

    /// <summary>Moves fly from a place of the world to the counter.</summary>
    public void PlayAdd5Animation(Vector3 position)
    {
        // With nothing to show the flight, the moves are counted up at once.
        if (EffectController.current is not { } effects || AssetUtility.InstantiatePrefab("Effects/Particle/number/fly_number") is not { } number)
        {
            OnMovesViewStartUpdated(Level.moves);
            return;
        }
        number.Transform.Position = position;
        // Level.moves is read on landing, so changes made during the flight are included.
        effects.ItemFlyByAnimCurve(
            number, GetMovesPanelPos().XY, "Plus5FlyCurve", destroyDelay: 0.6f, () => OnMovesViewStartUpdated(Level.moves), poolDestroy: true);
    }
}
