namespace Velvet.GridCore;

/// <summary>A ticket flies to the train, which rolls on for it. Without a train it only goes.</summary>
public sealed class ElimTicketCmd(ElementModel element) : ElimElementCmd(element, -1)
{
    private ToyTrainModel? _train;
    private float _timeLeft;

    public override void Start()
    {
        base.Start();
        var ticket = _view as ElementTrainTicket;
        var train = Controller.level.currGrid.trainModel;
        if (!train.IsActive() || train.GetTrainHead() is not { } head)
        {
            ticket?.SetState(ElementTrainTicket.State.Eliminate);
            return;
        }
        _train = train;
        _timeLeft = FlightToPiece.Time(_element, head);
        if (ticket == null) return;
        ticket.trainHead = GridView?.GetElement(head) as ElementTrainCarriage;
        ticket.flyTime = _timeLeft;
        ticket.SetState(ElementTrainTicket.State.Flying);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        if (_train != null) _train.ticketCount++;
        Done();
    }
}
