using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Sets bombs off one after another.</summary>
public sealed class TriggerBombCmd : BaseCommand
{
    public TriggerBombCmd(List<ElementModel> bombs, float interval)
    {
    }

    public override void Start() => Done();
}
