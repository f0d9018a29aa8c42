namespace Velvet.GridCore;

/// <summary>The next telephone rings.</summary>
public sealed class RingNextTelephoneCmd : BaseCommand
{
    public RingNextTelephoneCmd()
    {
    }

    public override void Start() => Done();
}
