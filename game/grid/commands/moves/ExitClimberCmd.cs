/*
 * Takes a climber off its cell at once and lets its view fly on alone. The cell's receive delay of
 * 0.5 seconds is shorter than the flight of 0.95, after which Update destroys the view and ends
 * the command.
 */
namespace Velvet.GridCore;

/// <summary>A climber flies away over the board.</summary>
public sealed class ExitClimberCmd(CellModel cell) : BaseCommand
{
    private const float CloseTime = 0.5f;
    private const float FlightTime = 0.95f;

    private Element? view;
    private float timeCount;

    public override void Start()
    {
        // Must come before the cell is emptied, as the view is looked up by the cell's element.
        view = GridView?.GetElement(cell.element);
        view?.ShowAnim("Balloon_away", false);
        Sound?.BalloonFlyAway();
        cell.element = null;
        Engine.SetCellRecvDelayTime(cell, CloseTime);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (timeCount < FlightTime) return;
        GridView?.DestroyItem(view, true);
        Done();
    }
}
