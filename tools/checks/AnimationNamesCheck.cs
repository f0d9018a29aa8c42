/*
 * Collects the PlaysAttribute marks on the types of an assembly and on their static fields, and
 * compares the animation names with those in the built skeletons. Run points the content folder at
 * the built content first, then groups what PlaysOf yields by skeleton, so that FaultsOf loads a
 * skeleton once for its whole group.
 */
using System.Reflection;
using Velvet.Skeletons;

namespace Velvet.Tools.Checks;

/// <summary>Every animation that a class says it plays must be there: without it a piece stands still or a turn never ends.</summary>
public sealed class AnimationNamesCheck(Assembly code) : ICheck
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public AnimationNamesCheck() : this(typeof(PlaysAttribute).Assembly) { }

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        return
        [
            .. from play in code.GetTypes().SelectMany(PlaysOf)
               group play by play.Skeleton into plays
               from fault in FaultsOf(plays.Key, plays.Select(play => (play.Animation, play.User)))
               select new Fault($"skeletons/{plays.Key}", fault),
        ];
    }

    private static IEnumerable<string> FaultsOf(string skeleton, IEnumerable<(string Animation, string User)> plays)
    {
        // If any step of the loading gives null, the whole chain is null, and the skeleton gets
        // one fault that names only the first type playing it.
        var known = Resources.Load<SkeletonDataAsset>(skeleton)?.GetSkeletonData(false)?.animations.Select(animation => animation.Name).ToHashSet();
        return known is null
            ? [$"is missing or damaged, but {plays.First().User} plays it"]
            : plays.Where(play => !known.Contains(play.Animation)).Distinct().Select(play => $"lacks the animation \"{play.Animation}\" that {play.User} plays");
    }

    /// <summary>
    /// The type stands before its own fields, so a mark on either counts. A marked field adds the
    /// names in its value to those in the mark.
    /// </summary>
    private static IEnumerable<(string Skeleton, string Animation, string User)> PlaysOf(Type type) =>
        from holder in type.GetFields(Statics).Prepend<MemberInfo>(type)
        from plays in holder.GetCustomAttributes<PlaysAttribute>(inherit: false)
        from animation in plays.Animations.Concat(holder is FieldInfo field ? NamesIn(field.GetValue(null)) : [])
        select (plays.Skeleton, animation, type.Name);

    private static IEnumerable<string> NamesIn(object? value) => value switch
    {
        string name => [name],
        IEnumerable<string> names => names,
        _ => [],
    };
}
