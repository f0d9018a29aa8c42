/*
 * Turns the records of a level into an ItemGeneratorManager. A Building holds the prototype
 * helper, weights, counter and multi-drop mode that the generators have in common, and its Manager
 * method fills them in a fixed order. Each generator gets its weight list and then one condition
 * for each record that is present. CorrectData is called by the default condition to cap its total
 * limits.
 */
namespace Velvet.GridCore;

/// <summary>Makes the generators of a level from their records.</summary>
public static class ItemGeneratorFactory
{
    /// <summary>None when the older generators serve.</summary>
    public static ItemGeneratorManager? CreateItemGeneratorManager(ItemGeneratorManagerConfig mainConf, IReadOnlyList<TargetModel> targets) =>
        mainConf.useNewMethod ? new Building(mainConf, targets).Manager() : null;

    /// <summary>No more notes may come than a goal asks for.</summary>
    public static int CorrectData(ElementPrototype ep, int value, IReadOnlyList<TargetModel> targets)
    {
        if (ep.Type is not ElementType.MusicNote) return value;
        // Looks for the first note goal that asks for less than the value. With a goal of 8, a
        // value of 12 becomes 8, while 5 stays 5.
        var goal = targets.FirstOrDefault(target => target is { TypeN: ItemType_N.Element, subType: (int)ElementType.MusicNote } && target.numReq < value);
        if (goal is null) return value;
        JxDebug.LogError($"wrong music note config!!!{value}");
        return goal.numReq;
    }

    /// <summary>What the generators of one level share while they are made.</summary>
    private sealed class Building(ItemGeneratorManagerConfig conf, IReadOnlyList<TargetModel> targets)
    {
        private readonly ElementPrototypeHelper helper = new();
        private readonly WeightedItems weightedItems = new();
        private readonly ItemGenerateCounter counter = new();
        private readonly MultiDropMode? multiDrop =
            conf.multiDrop is { } drops ? new(drops.initCountDown, drops.minInterval, drops.maxInterval, drops.maxSpawnPerRound) : null;

        public ItemGeneratorManager Manager()
        {
            // Has to come first: WeightsOf hands out or merges the level's weights while the
            // generators are built.
            weightedItems.InitElemWeights(conf.weightedItems, helper);
            // ToList builds the generators right here. Their conditions ask the helper for
            // prototypes, which must be done before the helper's list goes to the counter below.
            var generators = conf.itemGenerators.Select(Generator).ToList();
            helper.InitAllSpecialTypes(weightedItems.SharedColors);
            counter.RegisterAllElementPrototypes(helper.SharedPrototypes);
            return new(generators, weightedItems, counter, multiDrop);
        }

        private ItemGenerator Generator(ItemGeneratorConfig record) => new([.. Conditions(record, WeightsOf(record))], record.generatorID);

        private List<(ElementPrototype, int)> WeightsOf(ItemGeneratorConfig record)
        {
            // A generator without weights of its own uses the very list of the level, not a copy,
            // so a change to it would show in all such generators.
            if (record.weightConfig is not { } own) return weightedItems.elemWeights;
            var weights = new GeneratorWeightedItems();
            weights.Init(own.mode, own.weights, helper);
            return weights.Over(weightedItems);
        }

        private IEnumerable<IGenerateCondition> Conditions(ItemGeneratorConfig record, List<(ElementPrototype, int)> weights)
        {
            // The order here decides just between conditions of equal priority, since
            // ItemGenerator sorts them.
            if (record.defaultConfig is { } byChance) yield return new GenerateConditionDefault(byChance, weights, helper, counter, multiDrop, targets);
            if (record.presetQueueConfig is { } queue) yield return new GenerateConditionItemQueue(queue, helper);
            foreach (var condition in record.roundConfigs) yield return new GenerateConditionRoundBased(condition, helper, counter);
            foreach (var condition in record.elimConfigs) yield return new GenerateConditionElim(condition, helper, counter);
            foreach (var condition in record.keepConfigs) yield return new GenerateConditionKeep(condition, helper, counter, targets);
            if (conf.MinRedCarpetOnBoard > 0 && record.GeneRedCarpetRolls) yield return new GenerateConditionRedCarpetRolls(conf, helper, counter, targets);
        }
    }
}
