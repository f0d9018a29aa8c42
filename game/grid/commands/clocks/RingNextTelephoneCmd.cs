/*
 * Silences the view of the current telephone, moves the grid on to the next and rings that one,
 * all in Start; Update then only holds the command for 0.7 seconds.
 */
namespace Velvet.GridCore;

/// <summary>One telephone falls silent and the next one rings.</summary>
public sealed class RingNextTelephoneCmd : BaseCommand
{
    private float waitTime = 0.7f;

    /// <summary>
    /// Looked up at each use, so Start can reach two telephones by the same name, one before and
    /// one after NextTelephone.
    /// </summary>
    private static ElementTelephone? Ringing => GridView?.GetElement(Controller.level.currGrid.telephoneCurrent?.Value) as ElementTelephone;

    public override void Start()
    {
        Ringing?.RingOff();
        Controller.level.currGrid.NextTelephone();
        Ringing?.BeginRing();
    }

    public override void Update(float deltaTime)
    {
        waitTime -= deltaTime;
        if (waitTime <= 0) Done();
    }
}
