/*
 * Gives the first character a chosen variant, makes the second one current, and checks that the
 * first still wears her own choice.
 */
using Velvet.People;

namespace Velvet.Tests.Dressing;

public sealed class NerysLookTests : GameTest
{
    [Fact]
    public void NerysKeepsHerClothesWhileKayaIsDressed()
    {
        PlayerData.current = new();
        var record = PlayerData.current.dressupData;
        record.Initialize();
        var atHome = DressedFigure.WornByNerys();
        var chapter = CharacterDataTable.Instance!.GetData(0)!.chapters[1];
        var dress = ChapterData.Load(chapter)!.taskData.First(static task => task.taskType is TaskType.Variant);
        record.characters =
        [
            new()
            {
                // This is read while currentId still names the first character; only afterwards is
                // it moved on to the second.
                id = record.currentId,
                currentId = chapter.id,
                chapters = [new() { id = chapter.id, items = [new() { id = dress.primary.taskId, variantIndex = 1 }] }],
            },
        ];
        record.currentId = CharacterDataTable.Instance.GetData(1)!.id;

        var worn = DressedFigure.WornByNerys();
        Assert.NotEqual(atHome, worn);
        // variantIndex 1 in the record has to lead to the skin at index 1.
        Assert.Contains(dress.variant.items[0].skin[1], worn);
        Assert.DoesNotContain(worn, static skin => skin.Contains("kaya", StringComparison.Ordinal));
    }
}
