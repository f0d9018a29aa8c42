/*
 * Checks the table of tutorial steps that GridLessons makes from all grid files. Run sends that
 * table through JSON text and back, wraps each row in a TutorStep and hands the steps to FaultsOf
 * with a test for known text keys. FaultsOf yields plain sentences, which Run turns into faults of
 * content/grids.
 */
using Velvet.GridCore;
using Velvet.Tools.Grids;
using Velvet.Tools.Texts;

namespace Velvet.Tools.Checks;

/// <summary>
/// The lessons of the third board come to their end, and nobody waits for something that cannot come.
/// That what they teach can be done is seen to by <see cref="GridsCheck"/>.
/// </summary>
public sealed class LessonsCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        var levels = GridFiles.All().Select(static level => (level.Id, GridReader.Read(level.File)));
        var table = JxJSON.Deserialize(GridLessons.Table(levels).ToJsonString())!["tutoConf"];
        var words = TextEntry.ReadAll().Select(static text => text.Key).ToHashSet();
        return FaultsOf([.. table.Members().Select(static row => new TutorStep(row.Value))], words.Contains).Select(static fault => new Fault("content/grids", fault));
    }

    public static IEnumerable<string> FaultsOf(IReadOnlyList<TutorStep> steps, Predicate<string> isText)
    {
        var numbers = steps.Select(static step => step.tutoIndex).ToHashSet();
        foreach (var (number, twins) in steps.CountBy(static step => step.tutoIndex))
            if (twins > 1) yield return $"step {number} is there {twins} times";
        foreach (var step in steps)
        {
            var name = $"step {step.tutoIndex}";
            // The next index must be greater than the step's own, also for a last step, so
            // following the steps can only climb: step 3 leading to 3 or 2 is a fault.
            if (step.nextIndex <= step.tutoIndex) yield return $"{name} leads back to {step.nextIndex}";
            if (!step.IsLast && !numbers.Contains(step.nextIndex)) yield return $"{name} leads to {step.nextIndex}, which is not there";
            if (!numbers.Contains(step.resetIndex)) yield return $"{name} begins again with {step.resetIndex}, which is not there";
            // A negative touchDelay is accepted for SWAP_TYPE and USE_PROP only.
            if (step is { touchDelay: < 0, tutoType: not (TutorLayer.SWAP_TYPE or TutorLayer.USE_PROP) }) yield return $"{name} waits for a touch that cannot come";
            // A scene without an entry in TutorObj.Names counts as empty, so all names lit there
            // are reported, each once per step since Except drops repeats.
            foreach (var thing in step.gameObjNames.Except(TutorObj.Names.GetValueOrDefault(step.actScene, [])))
                yield return $"{name} lights \"{thing}\", which is not there";
            if (!isText(step.desc)) yield return $"{name} says \"{step.desc}\", which is no text";
        }
    }
}
