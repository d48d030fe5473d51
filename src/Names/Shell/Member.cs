using System.Reflection;

namespace Zestova.Game.Shell;

/// <summary>A field or property of a component, found by its name.</summary>
public sealed class Member
{
    private readonly FieldInfo? asField;
    private readonly PropertyInfo? asProperty;

    /// <exception cref="MissingMemberException">There is none, or none that can be written.</exception>
    public Member(Type type, string name, bool writable)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        asField = type.GetField(name, any);
        asProperty = asField is null ? type.GetProperty(name, any) : null;
        if (asField is null && asProperty is null) throw new MissingMemberException($"Cannot find field or property named \"{name}\" of type {type}");
        if (writable && asProperty is { CanWrite: false }) throw new MissingMemberException($"Property \"{name}\" of {type} is not writable");
    }

    public enum Kind
    {
        FIELD, PROPERTY,
    }

    public Kind type => asField is null ? Kind.PROPERTY : Kind.FIELD;

    /// <summary>What it holds.</summary>
    public Type NodeType() => asField?.FieldType ?? asProperty!.PropertyType;

    public object? GetValue(object target) => asField is null ? asProperty!.GetValue(target) : asField.GetValue(target);

    public void SetValue(object target, object? value)
    {
        if (asField is null) asProperty!.SetValue(target, value);
        else asField.SetValue(target, value);
    }

    public override string ToString() => $"[Member: kind = {type}, type = {NodeType()}]";
}
