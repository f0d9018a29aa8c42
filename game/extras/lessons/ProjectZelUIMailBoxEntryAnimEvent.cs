using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Once let the letter box come and go. It always stands there now, but lessons may still name it.</summary>
public sealed class ProjectZelUIMailBoxEntryAnimEvent : ProjectBaseEvent
{
    public bool show;
}
