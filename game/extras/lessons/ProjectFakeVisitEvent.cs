using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>A visitor with a look, for lessons that name one. It does nothing: nobody visits.</summary>
public sealed class ProjectFakeVisitEvent : ProjectBaseEvent
{
    public string skinKey = "";
}
