using UnMatch;

namespace Velvet.GridCore;

/// <summary>Special pieces come along to the next area.</summary>
public sealed class TransferSpeicalPiecesCmd : BaseCommand
{
    public TransferSpeicalPiecesCmd(int curCameraTarget, GridModel gridModel, UnMatchHandler unmatcher)
    {
    }

    public override void Start() => Done();
}
