namespace VantoStore;

/// <summary>What a parent has entered so far, as a form or a flow holds it.</summary>
public interface IAccountFormResult
{
    /// <summary>The e-mail address.</summary>
    string? EmailAddress { get; }

    /// <summary>The password.</summary>
    string? Password { get; }

    /// <summary>Whether the privacy policy and the terms of use are agreed to.</summary>
    bool IsPolicyAndTermsChecked { get; }
}
