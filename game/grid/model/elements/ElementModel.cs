namespace Velvet.GridCore;

/// <summary>One piece of a board. What its kind may do stands in <see cref="PieceKinds"/>.</summary>
public sealed partial class ElementModel : ItemModel
{
    public const string PRE_RES_PATH = "Level/Elements/Skel";

    /// <summary>Records give counting pieces their own countdown as hit points above this number.</summary>
    private const int CountdownInHp = 100;
    private const int HpOfFlyMobs = 2;

    /// <summary>What a piece keeps when its kind changes.</summary>
    private const ItemTraits Kept = ItemTraits.Invincible | ItemTraits.ElimByFireWork | ItemTraits.SupportMoveToLawnmower | ItemTraits.BlockConveyor;

    private static readonly ElementColor[] UmbrellaBaseColors = [ElementColor.Red, ElementColor.Blue, ElementColor.Yellow, ElementColor.Green];

    private static readonly ElementColor[][] UmbrellaExtraColors =
    [
        [ElementColor.Purple],
        [ElementColor.Brown],
        [ElementColor.Brown, ElementColor.Purple],
        [ElementColor.Brown, ElementColor.Pink],
        [ElementColor.Purple, ElementColor.Brown, ElementColor.Pink],
    ];

    private ElementColor ownColor;
    private int hitsToTrigger;

    public ElementModel(
        ElementType type, int subType, ElementColor color, int hp, int rowSpan, int colSpan,
        ElementColor targetColor, int targetNum, int colorId, Direction direction)
    {
        (this.type, this.subType, ownColor, _hp) = (type, subType, color, hp);
        (this.rowSpan, this.colSpan) = (rowSpan, colSpan);
        (this.targetColor, this.targetNum, colorGroupId, this.direction) = (targetColor, targetNum, colorId, direction);
        CorrectVariant();
        TakeTraits();
        SetStartHp(hp);
        UpdateName();
        forbiddenRecieveDelayTime = kind.HoldTimeOf(this);
    }

    public ElementModel(ElementConfig conf)
        : this(
            conf.type, conf.subType, conf.color, conf.hp, conf.rowSpan, conf.colSpan, conf.targetColor, conf.targetNum, conf.colorGroupId, conf.direction)
    { }

    public PieceKind kind => PieceKinds.Of(type);

    /// <summary>What it may do follows a change only with <see cref="ResetProperties"/>.</summary>
    public ElementType type { get; set; }

    /// <summary>
    /// The <see cref="BombType"/> of a bomb or fish, the <see cref="GiftType"/> of a gift, the <see cref="MusicNoteType"/> of a note,
    /// the <see cref="HoneyJarType"/> of a jar; a button's id, a mushroom's stage (0 is full-grown), an alternater's state
    /// (0 is invincible), a carriage's part, a station's side, an umbrella's set of colours.
    /// </summary>
    public int subType { get; set; }

    public ElementColor color
    {
        get => ownColor;
        set
        {
            if (ownColor == value) return;
            ownColor = value;
            UpdateName();
        }
    }

    public ElementColor targetColor { get; }
    public int targetNum { get; }
    public int colorGroupId { get; }
    public Direction direction { get; }

    public MoveInfo moveInfo { get; } = new();
    public bool isMoving { get; set; }

    /// <summary>The piece that took its place while it was moving.</summary>
    public ElementModel? alternateElement { get; set; }

    /// <summary>It fell through a cell whose piece has just gone, and sounds once when it lands.</summary>
    public bool soundFlag { get; set; }

    public bool isHeavy { get; set; }
    public bool recoverHp { get; set; }
    public bool willElimGift { get; set; }
    public bool isMadeByRainbow { get; set; }

    /// <summary>Spares it from one hit.</summary>
    public bool notElim { get; set; }

    /// <summary>It may be hit from several sides in one step.</summary>
    public bool allowMultiSideElim { get; private set; }

    /// <summary>It counts hits down and then does its work, again and again.</summary>
    public bool isTrigger { get; private set; }

    public int triggerCD
    {
        get => hitsToTrigger;
        set
        {
            if (isTrigger) hitsToTrigger = value;
        }
    }

    public HashSet<ElementColor> umbrellaColorsToGet { get; } = [];

    /// <summary>In the order in which they came.</summary>
    public List<ElementColor> umbrellaColorsGot { get; } = [];
    public int umbrellaColorsNum { get; set; }

    /// <summary>One hit.</summary>
    public void Eliminate()
    {
        if (isInvincible) return;
        hp--;
        if (isTrigger) hitsToTrigger--;
    }

    /// <summary>After a change of type or variant: what it may do now.</summary>
    public void ResetProperties()
    {
        traits &= Kept;
        TakeTraits();
    }

    public void ResetTriggerCD()
    {
        if (kind.CountsHits) hitsToTrigger = GameConfig.GetMaxHP(type, 0);
    }

    public string GetResPath() => PRE_RES_PATH + type + PieceLooks.Of(type).PathEnd(subType);

    public override string ToString() => $"{name}: [{row}_{col}],[{rowSpan}_{colSpan}]";

    /// <summary>Variants that records leave open are drawn, and colours that a kind cannot have are taken away.</summary>
    private void CorrectVariant()
    {
        if (isBomb && subType == 0) subType = (int)(RandomSource.Range(0f, 1f) < 0.5f ? BombType.Horizontal : BombType.Vertical);
        ownColor = type switch
        {
            ElementType.Mushroom => ElementColor.MushroomColor,
            ElementType.Alternater => ElementColor.None,
            ElementType.Bomb when !KeepsColor((BombType)subType) => ElementColor.None,
            _ => ownColor,
        };
    }

    private static bool KeepsColor(BombType bomb) => bomb switch
    {
        BombType.Color => false,
        BombType.Horizontal or BombType.Vertical or BombType.Square or BombType.Cross => GameConfig.ZEL_TYPE != 0,
        _ => true,
    };

    private void TakeTraits()
    {
        if (isHoneyJar && subType == 0) subType = (int)(JxRandom.GetRandomInt(0, 99) % 2 == 1 ? HoneyJarType.Vertical : HoneyJarType.Horizontal);
        traits |= kind.TraitsOf(this);
        isTrigger |= kind.CountsHits;
        allowMultiSideElim |= kind.BearsManySideHits;
        if (kind.Span > 1) rowSpan = colSpan = kind.Span;
        maxHp = isSteady ? 1 : GameConfig.GetMaxHP(type, subType);
    }

    private void SetStartHp(int given)
    {
        if (isFlyMob) _hp = HpOfFlyMobs;
        else if (isSquareBomb || isSteady) _hp = 1;
        hp = _hp;
        if (isTrigger) hitsToTrigger = given >= CountdownInHp ? given - CountdownInHp : GameConfig.GetMaxHP(type, 0);
        if (isUmbrella) SetUmbrellaColors();
    }

    private void SetUmbrellaColors()
    {
        umbrellaColorsToGet.UnionWith(UmbrellaBaseColors);
        if (subType >= 0 && subType < UmbrellaExtraColors.Length) umbrellaColorsToGet.UnionWith(UmbrellaExtraColors[subType]);
        _hp = _lastHp = umbrellaColorsToGet.Count;
    }

    private void UpdateName() => name = type + VariantName() + (ownColor == ElementColor.None ? "" : ownColor);

    private string VariantName() => type switch
    {
        ElementType.Bomb when subType != 0 => ((BombType)subType).ToString(),
        ElementType.Gift when subType != 0 => ((GiftType)subType).ToString(),
        ElementType.MusicNote => ((MusicNoteType)subType).ToString(),
        _ => "",
    };
}
