namespace Velvet.GridCore;

/// <summary>A curtain over three by three cells. Pieces under a closed one cannot be reached.</summary>
public sealed class CurtainModel : ItemModel
{
    private const int Span = 3;

    public CurtainModel(CurtainConfig config, int row, int col)
    {
        isOpen = config.isOpen;
        SetPosition(row, col);
        SetSize(Span, Span);
    }

    public bool isOpen { get; set; }
}
