namespace Dressup;

/// <summary>Nerys, the first whom players dress, lives on in what she was dressed in last when they dress somebody else.</summary>
internal static class NerysLook
{
    /// <summary>None while she is the one who is dressed: then she wears what home shows.</summary>
    public static IReadOnlyList<string>? WhileOthersAreDressed()
    {
        if (PlayerData.current?.dressupData is not { } record || CharacterDataTable.Instance?.GetData(0) is not { } nerys || record.currentId == nerys.id) return null;
        var reached = record.GetCharacterData(nerys.id);
        var chapter = Array.Find(nerys.chapters, chapter => chapter.id == reached?.currentId);
        if (chapter is null || record.GetChapterData(nerys.id, chapter.id) is not { } bought || ChapterView.Load(chapter) is not { } view) return null;
        view.TakeFrom(bought);
        var owned = view.taskView.Where(static item => item.IsUnlocked()).ToList();
        var look = new ChapterLook(view.defaultSkin, owned, [.. view.taskView.Except(owned)]);
        look.GoToStep(owned.Count);
        return look.Compose();
    }
}
