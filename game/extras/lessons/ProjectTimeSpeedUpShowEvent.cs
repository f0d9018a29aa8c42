/*
 * Opens the box for speeding up through the popup manager, with the id as argument.
 */
using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Offers to hurry a build.</summary>
public sealed class ProjectTimeSpeedUpShowEvent : ProjectBaseEvent
{
    public string id = "";

    public override void Execute() => PopupPanelManager.Show<TimeSpeedUpBox>(id);
}
