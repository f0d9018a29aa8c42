/*
 * Runs the letter box's own OnClose, or does nothing when none is current.
 */
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>Closes the letter box.</summary>
public sealed class ProjectCloseMailBoxEvent : ProjectBaseEvent
{
    public override void Execute() => MailBoxUI.current?.OnClose();
}
