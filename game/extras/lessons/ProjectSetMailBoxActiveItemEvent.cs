using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Extras;

/// <summary>Brings a letter into sight, so that it can be pointed at.</summary>
public sealed class ProjectSetMailBoxActiveItemEvent : ProjectBaseEvent
{
    public string id = "";

    public override void Execute() => MailManager.current.SetActiveItem(id);
}
