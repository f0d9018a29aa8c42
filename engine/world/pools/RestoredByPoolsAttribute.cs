using System.Reflection;
using System.Reflection.Emit;

namespace VelvetEngine;

/// <summary>A field or property that stands as authored each time a pooled object is taken.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class RestoredByPoolsAttribute : Attribute
{
    /// <summary>Code that writes these values of a template's component to its copy.</summary>
    internal static Action<Component, Component> Restorer(Type type)
    {
        var method = new DynamicMethod(
            "Restore" + type.Name, null, [typeof(Component), typeof(Component)], typeof(RestoredByPoolsAttribute).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var member in Marked(type))
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            if (member is FieldInfo field)
            {
                code.Emit(OpCodes.Ldfld, field);
                code.Emit(OpCodes.Stfld, field);
            }
            else if (member is PropertyInfo property)
            {
                code.Emit(OpCodes.Callvirt, property.GetMethod!);
                code.Emit(OpCodes.Callvirt, property.SetMethod!);
            }
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Component, Component>>();
    }

    /// <summary>The marked members of a class, those of its base classes first.</summary>
    private static IEnumerable<MemberInfo> Marked(Type type)
    {
        if (type == typeof(WorldItem)) yield break;
        foreach (var inherited in Marked(type.BaseType!)) yield return inherited;
        foreach (var member in type.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            if (member.IsDefined(typeof(RestoredByPoolsAttribute))) yield return member;
    }
}
