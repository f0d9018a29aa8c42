namespace Velvet.GridCore;

/// <summary>What lies over the piece of a cell and holds it.</summary>
public sealed class ObstacleModel : ItemModel
{
    public ObstacleModel(ObstacleType type, int hp, int rowSpan, int colSpan, ElementColor color)
    {
        (this.type, this.color, _hp) = (type, color, hp);
        SetSize(rowSpan, colSpan);
        traits = kind.Traits;
        maxHp = GameConfig.GetMaxHP(type);
        name = type.ToString();
        ValidateProperties();
    }

    public ObstacleModel(ObstacleConfig conf) : this(conf.type, conf.hp, 1, 1, conf.color) { }

    public ObstacleType type { get; }
    public ElementColor color { get; }
    public ObstacleKind kind => ObstacleKinds.Of(type);

    public static ObstacleModel CreateBubble() => new(ObstacleType.Bubble, 1, 1, 1, ElementColor.None);
    public static ObstacleModel CreatePretzel() => new(ObstacleType.Pretzel, 1, 1, 1, ElementColor.None);

    /// <summary>It falls along with its piece.</summary>
    public bool MoveWithElement() => type is ObstacleType.IceBlock;

    /// <summary>Brings the hit points within the limits of its kind.</summary>
    public void ValidateProperties() => hp = _hp;

    public override bool CanUseProp(PropsType prop) => prop is PropsType.Spoon && isElimByBomb && !isSteady && !isInvincible && !isDead;
    public override string ToString() => $"{name}:{row}_{col}";
}
