namespace VantoPlatform;

/// <summary>The settings of each variant in one environment, as two lists of the same length.</summary>
public struct PlatformSettingsTemplateDictionary
{
    [Authored] internal List<PlatformVariant>? m_Keys;
    [Authored] internal List<PlatformSettingsTemplate?>? m_Values;

    /// <summary>The settings of this very variant object, if it has any.</summary>
    public PlatformSettingsTemplate? this[PlatformVariant variant]
    {
        readonly get => m_Values?.ElementAtOrDefault(m_Keys?.IndexOf(variant) ?? -1).OrNull();
        set
        {
            (m_Keys, m_Values) = (m_Keys ?? [], m_Values ?? []);
            if (m_Keys.IndexOf(variant) is >= 0 and var index)
            {
                m_Values[index] = value;
                return;
            }

            m_Keys.Add(variant);
            m_Values.Add(value);
        }
    }
}
