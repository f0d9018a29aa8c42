using Velvet.Activities;
using Velvet.HomeMap;

namespace Velvet.App;

/// <summary>The classes behind an interface, where somebody makes one of each.</summary>
internal static class ReflectionType
{
    public static readonly Dictionary<Type, Type[]> Classes = new()
    {
        [typeof(IDataModel)] = [typeof(ActivityUserDataModel), typeof(CharacterInfoUserModel), typeof(WishingTreeModel)],
    };
}
