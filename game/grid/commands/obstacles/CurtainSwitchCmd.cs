using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Opens the closed curtains and closes the open ones.</summary>
public sealed class CurtainSwitchCmd : BaseCommand
{
    public CurtainSwitchCmd(IReadOnlyDictionary<CurtainModel, CurtainView> curtains)
    {
    }

    public override void Start() => Done();
}
