namespace Velvet.Developer;

/// <summary>The ground of the car port: a touch beside the places takes what is carried out of the hand.</summary>
public sealed class BGManager : Component, IClickHandler
{
    public required CarPortManager m_carportManager { get; init; }

    public void OnClick(PointerEvent e) => m_carportManager.CursorTruckDrop();
}
