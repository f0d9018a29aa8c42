using System.Runtime.CompilerServices;
using Velvet.Activities;
using Velvet.HomeMap;

namespace Velvet.App;

/// <summary>The classes behind an interface, where somebody makes one of each.</summary>
internal static class ReflectionType
{
    [ModuleInitializer]
    internal static void Register() => ReflectionUtils.Classes = new()
    {
        [typeof(IDataModel)] = [typeof(ActivityUserDataModel), typeof(CharacterInfoUserModel), typeof(WishingTreeModel)],
    };
}
