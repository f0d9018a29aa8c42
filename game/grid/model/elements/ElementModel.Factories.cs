/*
 * Builds pieces from code rather than from a level's record. Each shorthand goes through Create to
 * the main constructor, which may still change what it was given: it redraws or drops variants and
 * colours, replaces some hit points, and widens the span where the kind has one above 1. For a
 * kind that counts hits, an hp of 103 starts the countdown at 3.
 */
namespace Velvet.GridCore;

public sealed partial class ElementModel
{
    public static ElementModel CreateJelly(ElementColor color) => Create(ElementType.Jelly, color);
    public static ElementModel CreateMarkedJelly(ElementColor color) => Create(ElementType.MarkedJelly, color);
    /// <summary>
    /// Popcorn is nothing but a purple jelly, so isJelly holds for it.
    /// </summary>
    public static ElementModel CreatePopcorn() => CreateJelly(ElementColor.Purple);
    public static ElementModel CreateMarkedPopcorn() => CreateMarkedJelly(ElementColor.Purple);
    /// <summary>
    /// A type of 0 is drawn as horizontal or vertical, and a colour bomb loses the colour passed
    /// here.
    /// </summary>
    public static ElementModel CreateBomb(BombType type, ElementColor color) => Create(ElementType.Bomb, color, (int)type);
    public static ElementModel CreateFish(ElementColor color, BombType type) => Create(ElementType.Fish, color, (int)type);
    public static ElementModel CreateGift(ElementColor color, GiftType type, int hp) => Create(ElementType.Gift, color, (int)type, hp);
    /// <summary>
    /// The default hp of 1 does not last: SetStartHp gives it 2.
    /// </summary>
    public static ElementModel CreateFlyMob(ElementColor color) => Create(ElementType.FlyMob, color);
    public static ElementModel CreateCannonBall() => Create(ElementType.MusicNote, ElementColor.Red);
    public static ElementModel CreateWaffle(int hp) => Create(ElementType.Waffle, hp: hp);
    public static ElementModel CreateMiceHolder(int hp) => Create(ElementType.MiceBox, hp: hp);
    public static ElementModel CreateButtonElement(int hp, int id) => Create(ElementType.Button, subType: id, hp: hp);
    public static ElementModel CreateAlternater(int subType) => Create(ElementType.Alternater, subType: subType);
    /// <summary>
    /// None is replaced by a drawn direction in TakeTraits.
    /// </summary>
    public static ElementModel CreateHoneyJar(HoneyJarType type) => Create(ElementType.HoneyJar, subType: (int)type);
    public static ElementModel CreateFireWork(int fireWorkHp) => Create(ElementType.FireWork, hp: fireWorkHp);
    public static ElementModel CreateCottonCandy() => Create(ElementType.CottonCandy);
    public static ElementModel CreateCupCake() => Create(ElementType.CupCake);
    public static ElementModel CreateTrainTicket() => Create(ElementType.TrainTicket);
    /// <summary>
    /// Stage 0, so it is full-grown from the start, and CorrectVariant gives it MushroomColor.
    /// </summary>
    public static ElementModel CreateMushroom() => Create(ElementType.Mushroom);

    /// <summary>A piece of one cell that collects nothing.</summary>
    public static ElementModel Create(ElementType type, ElementColor color = ElementColor.None, int subType = 0, int hp = 1) =>
        new(type, subType, color, hp, 1, 1, ElementColor.None, 0, 0, Direction.None);
}
