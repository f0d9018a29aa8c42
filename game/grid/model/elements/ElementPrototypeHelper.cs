namespace Velvet.GridCore;

/// <summary>The descriptions of all pieces that can fall into a level.</summary>
public sealed class ElementPrototypeHelper
{
    private static readonly MusicNoteType[] Notes = [MusicNoteType.SixteenthNote, MusicNoteType.EighthNote, MusicNoteType.GClef];

    private readonly Dictionary<ElementPrototype, List<ElementPrototype>> substitutes = [];

    /// <summary>Descriptions that lack something, in the order in which they were asked for.</summary>
    private readonly List<ElementPrototype> open = [];

    public List<ElementPrototype> SharedPrototypes { get; } = [];

    public ElementPrototype GetSharedPrototype(ElementConfig conf) => GetSharedPrototype(conf.type, conf.color, conf.subType, conf.hp);

    public ElementPrototype GetSharedPrototype(ElementType type, ElementColor color, int subType, int hp)
    {
        // Levels may give the shape of a note as its colour.
        if (type is ElementType.MusicNote && subType == 0) (subType, color) = ((int)color, ElementColor.None);

        var shared = SharedPrototypes.Find(prototype => prototype.DeepMatches(type, color, subType, hp));
        if (shared is null) SharedPrototypes.Add(shared = ElementPrototype.Create(type, color, subType, hp));
        if (shared.IsNotSpawnable) RegisterNonspawnableEP(shared);
        else if (type is ElementType.MusicNote) GetSharedPrototype(ElementType.MusicNote, ElementColor.None, 0, 1);
        return shared;
    }

    public void RegisterNonspawnableEP(ElementPrototype specialEP)
    {
        if (substitutes.TryAdd(specialEP, [])) open.Add(specialEP);
    }

    /// <summary>What can fall in for a description that is not complete; none for one that is.</summary>
    public List<ElementPrototype>? GetSpawnablePrototypes(ElementPrototype ep) => substitutes.GetValueOrDefault(ep);

    /// <summary>Finds the substitutes, once all generators are there.</summary>
    public void InitAllSpecialTypes(IReadOnlyList<ElementColor> sharedColors)
    {
        foreach (var special in open.ToArray())
        {
            var list = substitutes[special];
            list.AddRange(SubstitutesOf(special, sharedColors));
            if (list.Count == 0) JxDebug.LogError("None valid ep found");
            foreach (var substitute in list)
            {
                if (substitute.CountedEp is not null) JxDebug.LogError("seriously? countedEp");
                substitute.CountedEp = special;
            }
        }
    }

    private IEnumerable<ElementPrototype> SubstitutesOf(ElementPrototype special, IReadOnlyList<ElementColor> colors) =>
        special.Type is ElementType.MusicNote
            ? Notes.Select(note => GetSharedPrototype(special.Type, special.Color, (int)note, special.Hp))
            : colors.Select(color => GetSharedPrototype(special.Type, color, special.SubType, special.Hp));
}
