using static Velvet.GridCore.ItemTraits;

namespace Velvet.GridCore;

/// <summary>Bombs differ more from each other than other pieces do.</summary>
public static partial class PieceKinds
{
    private static readonly Dictionary<BombType, Func<ElementModel, BaseCommand>> Blasts = new()
    {
        [BombType.Horizontal] = static bomb => new ElimStripedCmd(bomb),
        [BombType.Vertical] = static bomb => new ElimStripedCmd(bomb),
        [BombType.Square] = static bomb => new ElimSquareNoColorCmd(bomb, 1),
        [BombType.Cross] = static bomb => new ElimSquareNoColorCmd(bomb, 2),
        [BombType.Color] = static bomb => new ElimColorCmd(bomb),
        [BombType.BigBomb2x2] = static bomb => new ElimColorColorCmd(bomb),
    };

    /// <summary>A bomb of four cells stays where it is: swapped, it would fall apart.</summary>
    private static ItemTraits TraitsOfBomb(ElementModel bomb)
    {
        var traits = (BombType)bomb.subType is BombType.BigBomb2x2 ? 0 : Falls;
        return !bomb.isColorBomb || LevelSetConfig.Current.IsColorBombTirggerByBomb ? traits | ElimByBomb : traits;
    }

    /// <summary>The large bomb bears some hits before it goes off.</summary>
    private static BaseCommand? SetOff(ElementHit hit)
    {
        hit.Engine.roundInfo.isAnyBombExploded = true;
        var bomb = hit.Element;
        if (bomb.color == ElementColor.MagicMirror) return new ElimStripedCmd(bomb);
        var type = (BombType)bomb.subType;
        if (type == BombType.BigBomb2x2 && !bomb.isDead)
        {
            hit.Engine.currGridView?.GetElement(bomb)?.UpdateView();
            return null;
        }
        return Blasts.GetValueOrDefault(type)?.Invoke(bomb);
    }
}
