/*
 * Walks through the chapters of the characters in the data table and tests each item against the
 * heroine's built skeleton. Run sets the content folder and begins the world before it loads
 * anything. FaultsOf then looks for skins and animations that the skeleton lacks, and compares the
 * looks by the pictures they show.
 */
using MySkel;
using Velvet.People;
using Velvet.Skeletons;
using Velvet.Tools.Skeletons;

namespace Velvet.Tools.Checks;

/// <summary>
/// Everything that can be bought for the heroine must be there, and must be seen: no two variants look alike, and none like what she wore before.
/// </summary>
public sealed class ChaptersCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        var heroine = Resources.Load<SkeletonDataAsset>("Characters/Heroine")!.GetSkeletonData(false)!;
        return
        [
            .. from chapter in CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters)
               from row in ChapterWalk.Through(ChapterView.Load(chapter)!)
               from fault in FaultsOf(heroine, row.Item, row.Looks)
               select new Fault($"content/data/{chapter.dressupConfig}.json", $"{row.Item.primary.id} {fault}"),
        ];
    }

    private static IEnumerable<string> FaultsOf(SkeletonData heroine, TaskView item, List<List<string>> looks)
    {
        foreach (var skin in SkinsOf(looks).Where(skin => heroine.FindSkin(skin) is null)) yield return $"wears \"{skin}\", which nobody has drawn";
        foreach (var movement in MovementsOf(item).Where(movement => heroine.FindAnimation(movement) is null))
            yield return $"plays \"{movement}\", which she has not learnt";
        // Looks with the same pictures fall together: three looks showing A, A and B leave two
        // distinct ones, and 2 < 3 is a fault. Items that are animations are left out of this
        // comparison.
        if (item.taskType is not TaskType.Animation && looks.Select(look => SeenOf(heroine, look)).Distinct().Count() < looks.Count)
            yield return "leaves her as she was, or has two variants that look alike";
    }

    /// <summary>
    /// One entry of a look can join several skins, so "a+b" is looked up as "a" and as "b".
    /// </summary>
    private static IEnumerable<string> SkinsOf(List<List<string>> looks) =>
        looks.SelectMany(static look => look).SelectMany(static several => several.Split('+')).Distinct();

    private static IEnumerable<string> MovementsOf(TaskView item) => item.animation?.GetAnimations() ?? item.variant?.GetAnimations() ?? [];

    /// <summary>The names of all pictures that show the heroine in this look.</summary>
    private static string SeenOf(SkeletonData heroine, List<string> look)
    {
        // A new skeleton for each look keeps the skins of an earlier one from showing through.
        var skeleton = new Skeleton(heroine);
        DressedFigure.Dress(skeleton, look);
        // A slot without a drawn attachment adds an empty name but keeps its separator, so the
        // same picture in another slot counts as a different look.
        return string.Join(' ', skeleton.slots.ToArray().Select(static slot => (slot.Attachment as IDrawnAttachment)?.Region.Name));
    }
}
