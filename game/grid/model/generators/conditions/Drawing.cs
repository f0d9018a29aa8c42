namespace Velvet.GridCore;

/// <summary>What conditions draw from lists.</summary>
internal static class Drawing
{
    /// <summary>0 of an empty list.</summary>
    public static int RandomMember(this IReadOnlyList<int> numbers) => numbers.Count == 0 ? 0 : numbers[RandomSource.Range(0, numbers.Count)];

    /// <summary>The prototype itself, or one that stands for it; none when nothing can.</summary>
    public static ElementPrototype? Spawnable(this ElementPrototypeHelper helper, ElementPrototype prototype)
    {
        if (!prototype.IsNotSpawnable) return prototype;
        return helper.GetSpawnablePrototypes(prototype) is { Count: > 0 } substitutes ? substitutes[RandomSource.Range(0, substitutes.Count)] : null;
    }
}
