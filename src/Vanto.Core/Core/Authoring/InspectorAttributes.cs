namespace VantoUtils
{
    /// <summary>Tells an author's tool to grey a field out or hide it. In the running game it holds nothing.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class DisableAttribute : Attribute
    {
        /// <summary>Names the method that decides.</summary>
        public DisableAttribute(Type type, string callbackName, int indent = 0, bool hideWhenDisabled = false) { }

        /// <summary>The same, with the last two arguments the other way round.</summary>
        public DisableAttribute(Type type, string callbackName, bool hideWhenDisabled, int indent = 0) { }

        /// <summary>Whether the field of an object is disabled.</summary>
        public delegate bool DisableCallback(object? target);

        /// <summary>The method that decides.</summary>
        public DisableCallback? IsDisabled { get; set; }

        /// <summary>By how many levels the field is moved in.</summary>
        public int Indent { get; set; }

        /// <summary>Whether a disabled field is not shown at all.</summary>
        public bool HideWhenDisabled { get; set; }

        /// <summary>Disables nothing.</summary>
        public static bool DefaultIsDisabled(object? target) => false;
    }

    /// <summary>Tells an author that a field holds any number of an enum's values.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class EnumMaskAttribute(Type enumType) : Attribute
    {
        /// <summary>The enum.</summary>
        public Type EnumType => enumType;
    }

    /// <summary>Tells an author between which two values, given in any order, a field's range lies.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class MinMaxAttribute(float min, float max) : Attribute
    {
        /// <summary>The same for whole numbers.</summary>
        public MinMaxAttribute(int min, int max) : this((float)min, max) => IsInteger = true;

        /// <summary>The smaller value and the greater one.</summary>
        public Vector2 Range { get; } = new(MathF.Min(min, max), MathF.Max(min, max));

        /// <summary>Whether only whole numbers will do.</summary>
        public bool IsInteger { get; }
    }

    /// <summary>Tells an author that a number is that of a render layer.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class LayerAttribute : Attribute;

    /// <summary>Tells an author that a number is a row of bits.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class BitMaskAttribute(int bitDepth) : Attribute
    {
        /// <summary>How many, from 1 to 32.</summary>
        public int BitDepth { get; } = Math.Clamp(bitDepth, 1, 32);
    }
}

namespace VantoUtils.Hints
{
    /// <summary>Shows an author a note beside a field.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class HintAttribute(string hintText, int topPadding, int bottomPadding) : Attribute
    {
        /// <summary>The note.</summary>
        public string HintText => hintText;

        /// <summary>The room above it.</summary>
        public int TopPadding => topPadding;

        /// <summary>The room below it.</summary>
        public int BottomPadding => bottomPadding;

        /// <summary>Both together.</summary>
        public int TotalPadding => topPadding + bottomPadding;
    }
}

namespace VantoCore.Serialization
{
    /// <summary>Tells an author that a field's object has to implement an interface.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class ImplementsAttribute(Type objectType, Type interfaceType)
        : VantoSignalFlow.ImplementsAttribute(objectType, interfaceType);
}

// This namespace hides the type of the same name from all code under VantoCore, which writes System.DateTime.
namespace VantoCore.DateTime
{
    /// <summary>Tells an author that a field holds a date between two years, given in any order.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class DateTimeFieldAttribute(int minYear, int maxYear, bool showTime) : Attribute
    {
        /// <summary>The earlier year.</summary>
        public int MinYear { get; } = Math.Min(minYear, maxYear);

        /// <summary>The later year.</summary>
        public int MaxYear { get; } = Math.Max(minYear, maxYear);

        /// <summary>Whether the time of day is asked for too.</summary>
        public bool IsTimeVisible => showTime;
    }
}

namespace VantoCore.ConditionalCompilation
{
    /// <summary>Tells a build to define a symbol if a package is there.</summary>
    [AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
    public sealed class OptionalPackageDependencyAttribute(string define, string dependentPackage, string version) : Attribute
    {
        /// <summary>The symbol.</summary>
        public string Define => define;

        /// <summary>The package.</summary>
        public string DependentPackage => dependentPackage;

        /// <summary>Its version.</summary>
        public Version DependentPackageVersion { get; } = Version.Parse(version);
    }
}
