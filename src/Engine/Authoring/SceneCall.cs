/*
 * Keeps a method call as authored fields and turns them back into a delegate when the call is
 * made. Both Of overloads take a live delegate apart into target, method name and argument,
 * refusing what IsCallable rejects. Run has Bind and Find look the method up on first use, keeps
 * the result in m_Bound, and reports a lookup that finds nothing.
 */
using System.Reflection;

namespace Engine;

/// <summary>One stored call of a scene event: a component, the name of a method, and what that is given.</summary>
internal sealed class SceneCall
{
    private const BindingFlags Methods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    [Authored] private Component? m_Target;
    [Authored] private string? m_Method;
    [Authored] private Passes m_Passes;
    /// <summary>
    /// Holds an int, a float or a bool; a double represents each int and float exactly, so casting
    /// back gives the same number.
    /// </summary>
    [Authored] private double m_Number;
    [Authored] private string? m_Text;
    [Authored] private Node? m_Node;

    /// <summary>The method with its target and argument: an <see cref="Action"/>, or one that takes the event's value.</summary>
    private Delegate? m_Bound;

    internal enum Passes { Nothing, EventValue, Int, Float, Bool, Text, Node }

    /// <summary>Makes the call that stands for a delegate.</summary>
    public static SceneCall Of(Delegate method, Passes passes)
    {
        if (method.Target is not Component target || !IsCallable(method.Method))
            throw new ArgumentException($"{method.Method.Name} is no [SceneCallable] method of a component.", nameof(method));
        // Only the name is stored, so overloads are told apart at binding, by the argument's type.
        return new() { m_Target = target, m_Method = method.Method.Name, m_Passes = passes };
    }

    /// <summary>Makes the call that stands for a delegate with a fixed argument.</summary>
    public static SceneCall Of<T>(Action<T> method, T argument)
    {
        var (passes, number) = argument switch
        {
            int value => (Passes.Int, value),
            float value => (Passes.Float, value),
            bool value => (Passes.Bool, value ? 1d : 0d),
            string => (Passes.Text, 0d),
            Node => (Passes.Node, 0d),
            _ => throw new ArgumentException("Only an int, a float, a bool, a text or a node can be stored.", nameof(argument)),
        };
        var call = Of(method, passes);
        call.m_Number = number;
        call.m_Text = argument as string;
        call.m_Node = argument as Node;
        return call;
    }

    /// <summary>Makes the call, unless its target is gone; one that content is not allowed to make is reported instead.</summary>
    public void Run<T>(T value)
    {
        if (!m_Target.IsAlive()) return;
        // A failed lookup gives null, which is not kept, so the next run searches and reports
        // again.
        switch (m_Bound ??= Bind<T>(m_Target))
        {
            case Action plain: Guarded.Run(plain); break;
            case Action<T> relay: Guarded.Run(relay, value); break;
            default: Log.Error($"{m_Target} has no method \"{m_Method}\" that a scene event may call with this argument.", m_Target); break;
        }
    }

    private static bool IsCallable(MethodInfo method) =>
        method.ReturnType == typeof(void) && !method.IsGenericMethod && Attribute.IsDefined(method, typeof(SceneCallableAttribute));

    /// <summary>
    /// A missing text becomes an empty one, while a missing node yields null and so the error in
    /// Run. The node's type is known only at run time, hence Invoke instead of a typed delegate;
    /// DoNotWrapExceptions lets the method's own exception out without a TargetInvocationException
    /// around it.
    /// </summary>
    private Delegate? Bind<T>(Component target) => m_Passes switch
    {
        Passes.Nothing => Find(target)?.CreateDelegate<Action>(target),
        Passes.EventValue => Find(target, typeof(T))?.CreateDelegate<Action<T>>(target),
        Passes.Int => BindFixed(target, (int)m_Number),
        Passes.Float => BindFixed(target, (float)m_Number),
        Passes.Bool => BindFixed(target, m_Number != 0d),
        Passes.Text => BindFixed(target, m_Text ?? ""),
        Passes.Node when m_Node is not null && Find(target, m_Node.GetType()) is { } method =>
            new Action(() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, [m_Node], null)),
        _ => null,
    };

    private Action? BindFixed<T>(Component target, T argument) =>
        Find(target, typeof(T))?.CreateDelegate<Action<T>>(target) is { } method ? () => method(argument) : null;

    private MethodInfo? Find(Component target, Type? argument = null)
    {
        // Goes up level by level because reflection on a derived type leaves out the private
        // methods of its bases; the most derived match wins.
        for (var level = target.GetType(); level is not null; level = level.BaseType)
        {
            foreach (var method in level.GetMethods(Methods | BindingFlags.DeclaredOnly))
            {
                if (method.Name == m_Method && IsCallable(method) && Takes(method.GetParameters())) return method;
            }
        }

        return null;

        // A value type has to match exactly, as a delegate cannot box: an int does not fit an
        // object parameter, but a text does.
        bool Takes(ParameterInfo[] parameters) => argument is null
            ? parameters is []
            : parameters is [{ ParameterType: var type }] && (argument.IsValueType ? type == argument : type.IsAssignableFrom(argument));
    }
}
