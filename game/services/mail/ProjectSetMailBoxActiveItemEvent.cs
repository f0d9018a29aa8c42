using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>Brings a letter into sight, so that it can be pointed at.</summary>
public sealed class ProjectSetMailBoxActiveItemEvent : ProjectBaseEvent
{
    public string id = "";

    public override void Execute() => MailManager.current.SetActiveItem(id);
}
