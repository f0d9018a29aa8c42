using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Once showed a visitor with a look. Nobody comes any more, but lessons may still name it.</summary>
public sealed class ProjectFakeVisitEvent : ProjectBaseEvent
{
    public string skinKey = "";
}
