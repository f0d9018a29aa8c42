/*
 * Draws new pieces from the weighted kinds of its configuration. GenerateElement first checks the
 * rhythm of rounds, then draws a kind that AI still allows, then a colour, and reports the kind
 * back to AI. The last colour and the mark for a used round live on between calls, so each call
 * influences the next. AverageJellyColor and AddExtraCorlor change the weights for all later
 * draws.
 */
namespace Velvet.GridCore;

/// <summary>A generator of levels that have no <see cref="ItemGeneratorManager"/>.</summary>
public sealed class GeneratorModel
{
    private const int MaxRecursion = 3;
    private const int MainColors = 6;
    private const int FullWeight = 1000;

    private readonly GeneratorConfig conf;
    /// <summary>
    /// Own copies, colour weights included, so the methods that change weights leave the
    /// configuration as it was.
    /// </summary>
    private readonly List<GenerateElementModel> elementModels;
    private bool loopRoundCreatedOnRound;
    private int lastColorIndex = -1;

    public GeneratorModel() : this(new()) { }

    public GeneratorModel(GeneratorConfig conf)
    {
        this.conf = conf;
        elementModels = [.. conf.elements.Select(static element => new GenerateElementModel(element))];
    }

    public int generatorId => conf.generatorId;
    public int loopRound => conf.loopRound;
    public int loopStart => conf.loopStart;

    public bool isGift() => conf.isGift;

    /// <summary>The next piece; none when it is not its round, or when every kind has reached its limit.</summary>
    public ElementModel? GenerateElement()
    {
        // A loopRound of 0 or less means no rhythm. The check itself marks the round as used, so
        // it must run once per request.
        if (loopRound > 0 && !IsLoopDue()) return null;
        var ai = AI.Instance;
        // A kind at its limit keeps its place with weight 0, because the drawn index has to fit
        // elementModels.
        var weights = elementModels.Select(kind => ai.CanGenerateType(kind.type) ? kind.weight : 0).ToArray();
        if (weights.All(static weight => weight == 0)) return null;

        var drawn = elementModels[MathUtil.RandomByWeight(weights)];
        // A copy, so that whatever CanGenerateMusic does to the weights holds for this piece only.
        var colors = drawn.colorWeights.ToArray();
        if (drawn.type is ElementType.MusicNote) ai.CanGenerateMusic(colors);
        lastColorIndex = GenRandomColor(colors, lastColorIndex, 0);
        ai.RecodeCreate(drawn.type, Engine.Instance?.roundInfo.step ?? 0);
        return new(new ElementConfig(drawn.type, (ElementColor)(lastColorIndex + 1), HpOf(drawn), drawn.subType));
    }

    /// <summary>A colour by its weight. The forbidden one, which came last, has to win several times.</summary>
    public int GenRandomColor(int[] colorWeightList, int forbidNum, int curRecursion)
    {
        var color = MathUtil.RandomByWeight(colorWeightList);
        // A repeat is accepted at once when the random number is above 5, otherwise it is drawn
        // again. Starting from 0, the fifth draw counts whatever it is, which ends the recursion
        // even if only one colour has a weight.
        if (color != forbidNum || curRecursion > MaxRecursion || RandomSource.Range(-10, 10) > 5) return color;
        return GenRandomColor(colorWeightList, forbidNum, curRecursion + 1);
    }

    /// <summary>Only jellies from now on, each of their colours as often as the others.</summary>
    public void AverageJellyColor()
    {
        foreach (var kind in elementModels)
        {
            if (kind.type is not ElementType.Jelly) (kind.type, kind.subType, kind.weight) = (ElementType.Jelly, 0, FullWeight);
            // Colours without a weight stay out, and so do those after the sixth: [200, 0, 50, 0,
            // 0, 0, 30] becomes [1000, 0, 1000, 0, 0, 0, 0].
            for (var i = 0; i < kind.colorWeights.Length; i++) kind.colorWeights[i] = i < MainColors && kind.colorWeights[i] != 0 ? FullWeight : 0;
        }
    }

    /// <summary>One more colour.</summary>
    public void AddExtraCorlor()
    {
        foreach (var kind in elementModels)
        {
            // The first colour without a weight is added: [300, 0, 200, 0, 0, 0] gets 1000 at
            // index 1. Nothing changes when the first six all have one.
            var next = Array.IndexOf(kind.colorWeights, 0);
            if (next is >= 0 and < MainColors) kind.colorWeights[next] = FullWeight;
        }
    }

    public ElementModel GenerateCommonElement(ElementColor color) => ElementModel.CreateJelly(color);

    public static ElementModel GenerateDefaultElement() =>
        ElementModel.CreateJelly((ElementColor)RandomSource.RangeWithEnd((int)ElementColor.Red, (int)ElementColor.Popcorn));

    private static int HpOf(GenerateElementModel kind) =>
        kind is { type: ElementType.FireWork } or { type: ElementType.Bomb, subType: (int)BombType.Square } ? 2 : 1;

    /// <summary>One piece in each round of its rhythm.</summary>
    private bool IsLoopDue()
    {
        // Negative before the start. That needs its own test, since -4 % 4 is 0 as well.
        var rounds = (Engine.Instance?.roundInfo.step ?? 0) - loopStart;
        // Has to read the mark before the next line sets it; a second call in the same round then
        // gets false.
        var isDue = rounds >= 0 && rounds % loopRound == 0 && !loopRoundCreatedOnRound;
        loopRoundCreatedOnRound = rounds >= 0 && rounds % loopRound == 0;
        return isDue;
    }
}
