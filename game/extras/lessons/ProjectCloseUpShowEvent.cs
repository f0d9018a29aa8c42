/*
 * Passes its id to the current close-up, and does nothing while there is none.
 */
using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Lets somebody talk.</summary>
public sealed class ProjectCloseUpShowEvent : ProjectBaseEvent
{
    public string id = "";

    public override void Execute() => Closeup.Current?.ShowById(id);
}
