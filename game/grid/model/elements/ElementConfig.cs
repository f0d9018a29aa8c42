namespace Velvet.GridCore;

/// <summary>A piece as levels describe it: one that stands on a cell, or one that can fall in.</summary>
public sealed class ElementConfig
{
    private const int HpOfSquareBombs = 2;

    public ElementConfig() { }

    public ElementConfig(ElementType type, ElementColor color, int hp, int subType) =>
        (this.type, this.color, this.hp, this.subType) = (type, color, hp, subType);

    public ElementConfig(JxJSONObject json) => UpdateDateByJson(json);

    public ElementType type { get; set; }

    /// <summary>Means something else for each type, as the <see cref="BombType"/> of a bomb.</summary>
    public int subType { get; set; }
    public ElementColor color { get; set; }
    public int hp { get; set; } = 1;
    public int rowSpan { get; set; } = 1;
    public int colSpan { get; set; } = 1;

    /// <summary>What a collecting piece collects, and how many.</summary>
    public ElementColor targetColor { get; set; }
    public int targetNum { get; set; }
    public int colorGroupId { get; set; }
    public Direction direction { get; set; }

    private int UsualHp => type is ElementType.Bomb && subType == (int)BombType.Square ? HpOfSquareBombs : 1;

    /// <summary>Reads every value; what the record lacks takes its default. A record without a type is refused.</summary>
    public void UpdateDateByJson(JxJSONObject json)
    {
        if (!json.TryGet("type", out var kind)) throw new System.FormatException("a piece without \"type\"");
        type = (ElementType)kind!.i;
        subType = json.GetInt("subType");
        color = (ElementColor)json.GetInt("color");
        hp = json.Number("hp", UsualHp);
        rowSpan = json.Number("rowSpan", 1);
        colSpan = json.Number("colSpan", 1);
        targetColor = (ElementColor)json.GetInt("targetColor");
        targetNum = json.GetInt("targetNum");
        colorGroupId = json.GetInt("colorGroupId");
        direction = (Direction)json.GetInt("direction");
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["type"] = (int)type;
        json["color"] = (int)color;
        if (subType > 0) json["subType"] = subType;
        if (hp != UsualHp) json["hp"] = hp;
        if (rowSpan > 1) json["rowSpan"] = rowSpan;
        if (colSpan > 1) json["colSpan"] = colSpan;
        json.SetAbove0("targetColor", (int)targetColor);
        json.SetAbove0("targetNum", targetNum);
        json.SetAbove0("colorGroupId", colorGroupId);
        json.SetAbove0("direction", (int)direction);
        return json;
    }
}
