/*
 * Sends a bubble to each target and adds it to the cell only when it lands. Start gives each
 * bubble a flight time by its distance and records it in flying; Update lands those that are due,
 * and ends after the longest flight and a rest. The actions in Show merely move the view, while
 * timeCount decides the landing, so both must use the same time.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Bubbles fly from a nozzle and wrap pieces, each as it arrives.</summary>
public sealed class SprayBubblesCmd(ElementModel nozzle, IReadOnlyList<CellModel> targets) : BaseCommand
{
    private const float SecondsPerCell = 0.2f;
    private const float GrowthTime = 0.3f;
    private const float SizeAtFirst = 0.1f;
    private const float RestAfterwards = 0.4f;

    private readonly List<(CellModel Target, ObstacleModel Bubble, float Time)> flying = [];
    private readonly Vector2 mouth = new(nozzle.col, nozzle.row + 0.5f);
    private float timeCount;
    private float timeOfLast;

    public override void Start()
    {
        foreach (var target in targets)
        {
            var bubble = ObstacleModel.CreateBubble();
            bubble.SetPosition(target.row, target.col);
            // A target 3 columns and 4 rows from the mouth is 5 cells away and takes 1 second.
            var time = SecondsPerCell * Vector2.Distance(mouth, new(target.col, target.row));
            flying.Add((target, bubble, time));
            timeOfLast = MathF.Max(timeOfLast, time);
            if (GridView is { } grid) Show(grid, bubble, time);
        }
    }

    public override void Update(float deltaTime)
    {
        timeCount += deltaTime;
        foreach (var (target, bubble, _) in flying.Where(flight => flight.Time <= timeCount)) Land(target, bubble);
        // The test is the same as for landing and timeCount has not moved since, so no bubble
        // lands twice.
        flying.RemoveAll(flight => flight.Time <= timeCount);
        // With no targets timeOfLast stays 0 and only the rest is waited for.
        if (timeCount >= timeOfLast + RestAfterwards) Done();
    }

    /// <summary>What has been covered meanwhile takes no bubble.</summary>
    private static void Land(CellModel target, ObstacleModel bubble)
    {
        var view = GridView?.GetObstacle(bubble);
        if (target.CanBubbled)
        {
            target.AddObstacle(bubble);
            view?.ShowAnim("bubble_encase", false);
        }
        else
        {
            GridView?.DestroyItem(view, true);
        }
    }

    private void Show(Grid grid, ObstacleModel bubble, float time)
    {
        if (AssetUtility.CreateObstacle(bubble, false) is not { } view) return;
        grid.AddItem(view);
        // The goal of the flight has to be read before the view is moved to the mouth.
        var place = view.Transform.LocalPosition;
        view.Transform.LocalPosition = new(mouth.X, mouth.Y, place.Z);
        view.Transform.LocalScale = new(SizeAtFirst, SizeAtFirst, 1);
        // Growth is cut to the flight time, so a bubble that flies for 0.2 seconds still arrives
        // at full size.
        view.RunActions(new JxSpawn(new JxEaseExponentialOut(new JxMoveTo(time, place)), new JxScaleTo(MathF.Min(time, GrowthTime), Vector3.One)));
        EffectController.current?.ShowEffectAndDestroy("Effects/Particle/Bubble/bubble_flying_far", default, 0, time, 1, view.Transform);
    }
}
