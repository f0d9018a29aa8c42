using System.Runtime.CompilerServices;
using Velvet.Activities;
using Velvet.HomeMap;

namespace Velvet.App;

/// <summary>The classes that implement an interface, for code that makes one object of each.</summary>
internal static class ReflectionType
{
    [ModuleInitializer]
    internal static void Register() => ReflectionUtils.Classes = new()
    {
        [typeof(IDataModel)] = [typeof(ActivityUserDataModel), typeof(CharacterInfoUserModel), typeof(WishingTreeModel)],
    };
}
