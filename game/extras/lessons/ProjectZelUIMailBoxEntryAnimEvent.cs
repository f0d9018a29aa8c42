using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Lets the letter box come or go, for lessons that name it. It does nothing: the letter box always stands there.</summary>
public sealed class ProjectZelUIMailBoxEntryAnimEvent : ProjectBaseEvent
{
    public bool show;
}
