using System.Reflection;

namespace Velvet.Tools.Checks;

/// <summary>
/// Sets each public property of each component on a template and looks at a copy: what is lost there would be as the constructor left it
/// in every popup and piece, although the template says otherwise.
/// </summary>
public sealed class CopyCheck(params Assembly[] code) : ICheck
{
    /// <summary>Values that are hardly ever the ones that a component starts with.</summary>
    private static readonly Dictionary<Type, object> Samples =
        new object[] { 3, 0.4f, 0.4, 3L, "sample", new Vector2(3, 4), new Vector3(3, 4, 5), new Vector4(3, 4, 5, 6), Color.Hex("123456") }
            .ToDictionary(static value => value.GetType());

    public CopyCheck() : this(typeof(Component).Assembly, typeof(DelayBehaviour).Assembly) { }

    public IEnumerable<Fault> Run()
    {
        World.Begin();
        return
        [
            .. from type in code.SelectMany(static assembly => assembly.GetTypes())
               where type.IsAssignableTo(typeof(Component)) && !type.IsAssignableTo(typeof(Transform)) && !type.IsAbstract
                   && !type.ContainsGenericParameters && type.GetConstructor(Type.EmptyTypes) is not null
               from property in type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
               where property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } && !property.IsDefined(typeof(FreshAttribute)) && IsLost(type, property)
               select new Fault(
                   $"{property.DeclaringType!.Name}.{property.Name}",
                   "is lost when a template is copied: its field needs the same name or [Authored], or the property is [Fresh]"),
        ];
    }

    private static bool IsLost(Type type, PropertyInfo property)
    {
        if (SampleFor(property.PropertyType) is not { } sample) return false;
        object? authored = null, copied = null;
        try
        {
            Templates.Build(() =>
            {
                var component = (Component)Activator.CreateInstance(type)!;
                var template = new SceneObject("Template", new RectTransform()) { component };
                var before = property.GetValue(component);
                if (Equals(before, sample)) sample = before is bool isOn ? !isOn : sample;
                property.SetValue(component, sample);
                authored = property.GetValue(component);
                copied = Equals(authored, before) ? authored : property.GetValue(Templates.Copy(component));
                return template;
            });
        }
        catch (TargetInvocationException)
        {
            // It only works beside other components, and cannot be tried alone.
            return false;
        }
        return !Equals(authored, copied);
    }

    private static object? SampleFor(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(bool)) return true;
        return type.IsEnum ? Enum.GetValues(type).Cast<object>().Last() : Samples.GetValueOrDefault(type);
    }
}
