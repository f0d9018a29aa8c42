/*
 * Sends a ticket to the head of an active train and counts it there on landing, not at the start;
 * the timing runs in the model, with or without a view.
 */
namespace Velvet.GridCore;

/// <summary>A ticket flies to the train, which rolls on for it. Without a train it only goes.</summary>
public sealed class ElimTicketCmd(ElementModel element) : ElimElementCmd(element, -1)
{
    private ToyTrainModel? train;
    private float timeLeft;

    public override void Start()
    {
        base.Start();
        var ticket = _view as ElementTrainTicket;
        // Without a train to fly to, the field stays null and timeLeft 0, so the first Update ends
        // the command and counts nothing.
        var train = Controller.level.currGrid.trainModel;
        if (!train.IsActive() || train.GetTrainHead() is not { } head)
        {
            ticket?.SetState(ElementTrainTicket.State.Eliminate);
            return;
        }
        this.train = train;
        timeLeft = FlightToPiece.Time(_element, head);
        if (ticket == null) return;
        ticket.trainHead = GridView?.GetElement(head) as ElementTrainCarriage;
        ticket.flyTime = timeLeft;
        ticket.SetState(ElementTrainTicket.State.Flying);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeLeft -= deltaTime;
        if (timeLeft > 0) return;
        if (train != null) train.ticketCount++;
        Done();
    }
}
