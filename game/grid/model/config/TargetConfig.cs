namespace Velvet.GridCore;

/// <summary>A goal as levels describe it. One without a number asks for all that lie on the board.</summary>
public sealed record TargetConfig(ItemType_N type, int subType, ElementColor color, int num)
{
    public TargetConfig() : this(ItemType_N.None, 0, ElementColor.None, 0) { }

    /// <summary>Names of goal pictures that are not the name of their type. A text with {0} takes the colour's number.</summary>
    private static readonly Dictionary<(ItemType_N, int), string> OwnResources = new()
    {
        [(ItemType_N.Collection, (int)CollectionType.Mice)] = "Mice",
        [(ItemType_N.Collection, (int)CollectionType.Antique)] = "Antique",
        [(ItemType_N.Element, (int)ElementType.Jelly)] = "brick{0}",
        [(ItemType_N.Element, (int)ElementType.CupCake)] = "Cake",
        [(ItemType_N.Element, (int)ElementType.MarkedJelly)] = "brick_marked",
        [(ItemType_N.Element, (int)ElementType.Gift)] = "Gift_{0}",
        [(ItemType_N.Element, (int)ElementType.FlyMob)] = "FlyMob{0}",
    };

    public ItemType_N type { get; private set; } = type;
    public int subType { get; private set; } = subType;
    public ElementColor color { get; private set; } = color;
    public int num { get; private set; } = num;

    /// <summary>How many hits most of the wanted things bear at first.</summary>
    public int hits { get; set; } = 1;

    /// <summary>Fills the given goal, or a new one.</summary>
    public static TargetConfig Parse(JxJSONObject json, TargetConfig? target = null)
    {
        var read = Read(json);
        if (target is null) return read;
        target.Take(read);
        return target;
    }

    public void Reset() => Take(new());

    private void Take(TargetConfig other) => (type, subType, color, num, hits) = (other.type, other.subType, other.color, other.num, other.hits);

    /// <summary>Goals are written by their numbers, or by what a cell that holds one would say.</summary>
    private static TargetConfig Read(JxJSONObject json)
    {
        if (json["type"] is { isNull: false } type)
            return new((ItemType_N)type.i, json.GetInt("subType"), (ElementColor)json.GetInt("color"), json.GetInt("num")) { hits = json.GetInt("hits", 1) };
        var weight = json.GetInt("weight");
        if (json["element"] is { } element)
        {
            return element.GetBool("bubble")
                ? new(ItemType_N.Obstacle, (int)ObstacleType.Bubble, ElementColor.None, weight)
                : new(ItemType_N.Element, element.Number("type"), (ElementColor)element.Number("color"), weight);
        }
        if (json["addition"] is { } addition) return Plain(ItemType_N.Addition, addition);
        if (json["obstacle"] is { } obstacle) return Plain(ItemType_N.Obstacle, obstacle);
        if (json["collection"] is { } collection) return Plain(ItemType_N.Collection, collection);
        return new(json["Jam"] is null ? ItemType_N.None : ItemType_N.Jam, 0, ElementColor.None, weight);

        TargetConfig Plain(ItemType_N kind, JxJSONObject part) => new(kind, part.Number("type"), ElementColor.None, weight);
    }

    /// <summary>The name of the goal's picture.</summary>
    public string GetResourceURL()
    {
        if (OwnResources.TryGetValue((type, subType), out var own)) return own.Replace("{0}", ((int)color).ToString());
        return type switch
        {
            ItemType_N.Collection => "Toy",
            ItemType_N.Addition => ((AdditionType)subType).ToString(),
            ItemType_N.Element => ((ElementType)subType).ToString(),
            ItemType_N.Obstacle => ((ObstacleType)subType).ToString(),
            ItemType_N.Jam => "Jam",
            _ => "",
        };
    }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["type"] = (int)type;
        json.SetAbove0("subType", subType);
        json.SetAbove0("color", (int)color);
        json.SetAbove0("num", num);
        if (hits > 1) json["hits"] = hits;
        return json;
    }
}
