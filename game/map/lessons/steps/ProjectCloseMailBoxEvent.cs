/*
 * Asks the current letter box to close, and does nothing when there is none.
 */
using Velvet.Services;

namespace Velvet.HomeMap;

/// <summary>Closes the letter box.</summary>
public sealed class ProjectCloseMailBoxEvent : ProjectBaseEvent
{
    public override void Execute() => MailBoxUI.current?.OnClose();
}
