using System;
using System.Collections.Generic;
using System.Reflection;
using System.Reflection.Emit;

namespace VelvetEngine;

/// <summary>A property that stands as authored each time a pooled object is taken.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RestoredByPoolsAttribute : Attribute
{
    /// <summary>Code that writes these properties of a template's component to its copy.</summary>
    internal static Action<Component, Component> Restorer(Type type)
    {
        var method = new DynamicMethod("Restore" + type.Name, null, [typeof(Component), typeof(Component)], typeof(RestoredByPoolsAttribute).Module, skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var property in Marked(type))
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Callvirt, property.GetMethod!);
            code.Emit(OpCodes.Callvirt, property.SetMethod!);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Component, Component>>();
    }

    /// <summary>Those of base classes first.</summary>
    private static IEnumerable<PropertyInfo> Marked(Type type)
    {
        if (type == typeof(WorldItem)) yield break;
        foreach (var inherited in Marked(type.BaseType!)) yield return inherited;
        foreach (var property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
            if (property.IsDefined(typeof(RestoredByPoolsAttribute))) yield return property;
    }
}
