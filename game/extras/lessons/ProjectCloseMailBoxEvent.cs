/*
 * Asks the current letter box to close, and does nothing while there is none.
 */
using Velvet.HomeMap;
using Velvet.Services;

namespace Velvet.Extras;

/// <summary>Closes the letter box.</summary>
public sealed class ProjectCloseMailBoxEvent : ProjectBaseEvent
{
    public override void Execute() => MailBoxUI.current?.OnClose();
}
