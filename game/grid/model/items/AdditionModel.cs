namespace Velvet.GridCore;

/// <summary>A layer under the piece of a cell.</summary>
public class AdditionModel : ItemModel
{
    public AdditionModel(AdditionType type, int hp, int rowSpan, int colSpan)
    {
        (this.type, _hp) = (type, hp);
        SetSize(rowSpan, colSpan);
        traits = kind.Traits;
        maxHp = GameConfig.GetMaxHP(type);
        name = type.ToString();
        ValidateProperties();
    }

    public AdditionType type { get; }
    public AdditionKind kind => AdditionKinds.Of(type);

    /// <summary>The cell of a layer that lay there from the start, or came on a belt.</summary>
    public CellModel? cellModel { get; set; }

    /// <summary>Conveyor belts carry it along.</summary>
    public bool IsConvey => kind.IsConvey;

    public bool IsHoney => type is AdditionType.Honey;
    public bool IsTiles => type is AdditionType.Tiles;
    public bool IsIceLayer => type is AdditionType.IceLayer;
    public bool IsRedCarpet => type is AdditionType.RedCarpet;

    public virtual string ResPath => "Level/Additions/SkelAddition";

    /// <summary>Brings the hit points within the limits of its kind.</summary>
    public void ValidateProperties() => hp = _hp;

    public override bool CanUseProp(PropsType prop) => prop is PropsType.Spoon && isElimOnUpDead && !isSteady && !isDead;
    public override string ToString() => $"{name}:{row}_{col}";

    /// <summary>Makes the layer of a type; none for no type.</summary>
    public static class Factory
    {
        public static AdditionModel? Create(AdditionType type, int hp, int rowSpan, int colSpan) => type switch
        {
            AdditionType.None => null,
            AdditionType.RedCarpet => new RedCarpetModel(hp, rowSpan, colSpan),
            _ => new AdditionModel(type, hp, rowSpan, colSpan),
        };

        public static AdditionModel? Create(AdditionConfig conf) => Create(conf.type, conf.hp, conf.rowSpan, conf.colSpan);
    }
}
