namespace Velvet.BoardCore;

/// <summary>Pieces feel what happens beside them.</summary>
public sealed partial class EffectManager
{
    /// <summary>Pushes the pieces around a place away from it, in units a second; further ones less.</summary>
    public static void PushAside(Vector3 from, float strength)
    {
        var match = MatchManager.Instance;
        var reach = strength < 2 ? 1 : 2;
        var corner = match.GameField.Transform.Position;
        var (column, row) = ((int)float.Round((from.X - corner.X) / MatchDefine.BoardWidth), (int)float.Round((corner.Y - from.Y) / MatchDefine.BoardHeight));
        for (var y = row - reach; y <= row + reach; y++)
        {
            for (var x = column - reach; x <= column + reach; x++)
            {
                if (match.GetBoard(x, y)?.m_Item is not { } item) continue;
                var way = item.Transform.Position.XY - from.XY;
                if (way.Length > MatchDefine.BoardWidth / 2) item.Look.Push(way.Normalized * (strength * MatchDefine.BoardWidth / way.Length));
            }
        }
    }
}
